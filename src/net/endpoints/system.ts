import { main } from './endpoint';

export const postSysConfig = main('/Util/UtilHandler/GetSysConfig');
export const postAppVersion = main('/Util/UtilHandler/GetAppVersion');
