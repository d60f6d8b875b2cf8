import { main, shop } from './endpoint';

// Rows that no screen calls yet. They lie apart, so that they are loaded only where somebody does.

export const postCdnCookies = main('/Util/UtilHandler/GetCdnCookies');
export const getBanks = main('/Util/UtilHandler/GetBank');

export const getAwardConfig = main('/Item/ItemHandler/GetItemAwardConfig');
export const itemStat = main('/Item/ItemHandler/ItemStat');
export const postNews = main('/News/NewsHandler/GetNews');
export const postCreateNewses = main('/News/NewsHandler/CreateNewses');
export const postGetNewsList = main('/News/NewsHandler/GetNewsList');
export const postCollectNews = main('/News/NewsHandler/GetCollectNews');
export const postLikeNews = main('/News/NewsHandler/LikeNews');
export const postDeleteNewses = main('/News/NewsHandler/DeleteNewses');
export const postUpdateNewses = main('/News/NewsHandler/UpdateNewses');
export const postVideo = main('/Video/VideoHandler/GetVideo');
export const postCollectVideo = main('/Video/VideoHandler/GetCollectVideos');
export const postVideoStat = main('/Video/VideoHandler/VideoStat');

export const getCommentCount = main('/CommentHandler/GetCommentCount');
export const handleDeleteComment = main('/CommentHandler/DeleteComment');
export const getLiveComments = main('/CommentHandler/GetLiveComment');

export const postHallClassify = main('/Screen/ScreenHandler/GetClassifys');
export const postHallCategory = main('/Screen/ScreenHandler/GetCategorys');
export const postHallYears = main('/Screen/ScreenHandler/GetYears');
export const postHallAreas = main('/Screen/ScreenHandler/GetAreas');
export const postHallTopics = main('/Screen/ScreenHandler/GetTopics');

export const postPaymentCallback = main('/UserHandler/PaymentCallback');
export const postPaymentRecord = main('/UserHandler/PaymentRecord');

export const postSendVerifyImage = main('/UserHandler/GetVerifyImage');
export const postGetUserInfoConditional = main('/UserHandler/GetUserInfoConditional');
export const getSearchUsers = main('/UserHandler/SearchUser');
export const postNewsCategory = main('/UserHandler/GetNewsCategory');
export const postVideoCategory = main('/UserHandler/GetVideoCategory');
export const getMessage = main('/UserHandler/GetMessage');
export const postGetAliyunToken = main('/UserHandler/GetAliyunToken');
export const getCloudShare = main('/UserHandler/GetNetworkDiskShare');

// The shop service.

export const postLoginSms = shop('POST /c/login/phonenum');
export const postSignSms = shop('POST /c/signup/phonenum');
export const postScode = shop('POST /c/code/sms');
export const postWechatLogin = shop('POST /c/auth/wechat/app');
export const postMPCode = shop('POST /c/wxlite/qr');

export const updateUser = shop('PUT /c/my/info');
export const deleteUser = shop('DELETE /c/my/info');
export const updatePhone = shop('PUT /c/users/updatePhone');
export const updateMyBindAddress = shop('PUT /c/my/bindAddress');
export const getLocationInfo = shop('GET /c/localtion/info');

export const postBindInvite = shop('POST /c/users/bindInviteCode');
export const getUserInviteCode = shop('GET /c/users/inviteCode/:code');
export const putInviterCode = shop('PUT /c/my/inviterCode');

export const postUserHoneyInfo = shop('POST /c/honeys');
export const getUserHoneyDetail = shop('GET /c/honeys');
export const getUserHomeMoney = shop('GET /c/home/money');
export const getUserHomeMoneyDetail = shop('GET /c/moneys');
export const getStatsIncome = shop('GET /c/stats/my/incomeData');
export const getUserProfitDetail = shop('GET /c/income/my/detail');
export const getListGuides = shop('GET /c/guides');

export const newBankCard = shop('POST /c/bankCard');
export const addWithdraws = shop('POST /c/withdraws');
export const addWePayWithdraws = shop('POST /c/withdraws/channel');
export const getWithdrawList = shop('GET /c/withdraws');
export const phonePay = shop('POST /c/orders/self');
export const phonePayNotify = shop('POST /c/ofpay/notify');
