import { older } from './endpoint';

export const GetCdnCookies = older('/Util/UtilHandler/GetCdnCookies');
