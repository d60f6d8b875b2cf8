import { older } from './endpoint';

export const getUserInfo = older('/UserHandler/GetUserInfo');
export const updateUserInfo = older('/UserHandler/UpdateUserInfo');
export const attentionUser = older('/UserHandler/AttentionUser');
export const cancelAttentionUser = older('/UserHandler/CancelAttentionUser');
export const getSearchs = older('/UserHandler/GetSearchs');
export const createFeedback = older('/UserHandler/CreateFeedback');
