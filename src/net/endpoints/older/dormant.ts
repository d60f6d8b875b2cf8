import { older } from './endpoint';

// Rows that no screen calls yet. They lie apart, so that they are loaded only where somebody does.

export const signUp = older('/UserHandler/SignUp');
export const signIn = older('/UserHandler/SignIn');
export const registerPhone = older('/UserHandler/SignUp');
export const loginPhone = older('/UserHandler/RegisterPhone');
export const loginPassWord = older('/UserHandler/SignIn');
export const forgetPassWord = older('/UserHandler/RegisterPhone');
export const getSmsCode = older('/UserHandler/GetSmsCode');
export const getVerifyImage = older('/UserHandler/GetVerifyImage');
export const getUserInfoConditional = older('/UserHandler/GetUserInfoConditional');
export const getAttentions = older('/UserHandler/GetAttentions');
export const getUserFans = older('/UserHandler/GetUserFans');

export const getVideoCategory = older('/UserHandler/GetVideoCategory');
export const updateVideoCategory = older('/UserHandler/UpdateVideoCategory');
export const getLiveCategory = older('/UserHandler/GetLiveCategory');
export const updateLiveCategory = older('/UserHandler/UpdateLiveCategory');
export const getTVCategory = older('/UserHandler/GetTVCategory');
export const updateTVCategory = older('/UserHandler/UpdateTVCategory');

export const getDccInfo = older('/UserHandler/DccQueryAddressInfo');
export const getDccMnemonicAndJson = older('/UserHandler/DccQueryAddressMnemonicAndJson');
export const dccTransaction = older('/UserHandler/DccCreateTransaction');

export const getNews = older('/News/NewsHandler/GetNews');
export const getNewsByID = older('/News/NewsHandler/GetNewsByID');
export const getCollectNews = older('/News/NewsHandler/GetCollectNews');
export const collectNews = older('/News/NewsHandler/CollectNews');
export const getVideo = older('/Video/VideoHandler/GetVideo');
export const getVideoByID = older('/Video/VideoHandler/GetVideoByID');
export const getCollectVideo = older('/Video/VideoHandler/GetCollectVideos');
export const collectVideo = older('/Video/VideoHandler/CollectVideo');

export const getTVClassify = older('/TVHandler/GetTVClassify');
export const getYearsApi = older('/Screen/ScreenHandler/GetYears');
export const getTopicsApi = older('/Screen/ScreenHandler/GetTopics');
export const getCollectResource = older('/Screen/ScreenHandler/GetCollectResource');
export const collectResource = older('/Screen/ScreenHandler/CollectResource');
export const GetCdnCookies = older('/Util/UtilHandler/GetCdnCookies');
