import { main } from './endpoint';

/** Timeout in ms for calls about adverts, as a late advert is not shown. */
const ADVERT_TIMEOUT = 1000;

export const postSysConfig = main('/Util/UtilHandler/GetSysConfig');
export const postAppVersion = main('/Util/UtilHandler/GetAppVersion');
export const setPushyUpdatedStat = main('/Util/Pushy/UpdatedStat');

export const getADInfo = main('GET /Util/UtilHandler/GetAD', ADVERT_TIMEOUT);
export const getADById = main('GET /Util/UtilHandler/GetADByID', ADVERT_TIMEOUT);
export const postADStat = main('/Util/UtilHandler/ADStat', ADVERT_TIMEOUT);

export const postCdnCookies = main('/Util/UtilHandler/GetCdnCookies');
