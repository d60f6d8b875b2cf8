import { main } from './endpoint';

export const getFeedbackList = main('/UserHandler/GetFeedbacks');
export const getFeedbackDetail = main('/UserHandler/GetFeedbackByID');
export const getReportType = main('/UserHandler/GetReportType');
export const postReport = main('/UserHandler/UserReport');
export const postCreateAdvertiser = main('/Util/UtilHandler/CreateAdvertiser');
