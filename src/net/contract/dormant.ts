import type { Call } from './call';

/**
 * A call that the services offer and no screen makes yet. Whoever needs it describes its fields in the file of its
 * subject and takes it away from here.
 */
type DormantCall = Call<object | undefined, Record<string, unknown>, object | undefined>;

export interface DormantMainCalls {
  '/CommentHandler/DeleteComment': DormantCall;
  '/CommentHandler/GetCommentCount': DormantCall;
  '/Item/ItemHandler/GetItemAwardConfig': DormantCall;
  '/Item/ItemHandler/ItemStat': DormantCall;
  '/News/NewsHandler/CollectNews': DormantCall;
  '/News/NewsHandler/CreateNewses': DormantCall;
  '/News/NewsHandler/DeleteNewses': DormantCall;
  '/News/NewsHandler/GetCollectNews': DormantCall;
  '/News/NewsHandler/GetNews': DormantCall;
  '/News/NewsHandler/GetNewsList': DormantCall;
  '/News/NewsHandler/LikeNews': DormantCall;
  '/News/NewsHandler/UpdateNewses': DormantCall;
  '/Screen/ScreenHandler/GetTopics': DormantCall;
  '/Screen/ScreenHandler/GetYears': DormantCall;
  '/ShortPlayHandler/GetCategories': DormantCall;
  '/TVHandler/GetTVClassify': DormantCall;
  '/UserHandler/DccCreateTransaction': DormantCall;
  '/UserHandler/DccQueryAddressInfo': DormantCall;
  '/UserHandler/DccQueryAddressMnemonicAndJson': DormantCall;
  '/UserHandler/GetAliyunToken': DormantCall;
  '/UserHandler/GetLiveCategory': DormantCall;
  '/UserHandler/GetMessage': DormantCall;
  '/UserHandler/GetNetworkDiskShare': DormantCall;
  '/UserHandler/GetNewsCategory': DormantCall;
  '/UserHandler/GetSmsCode': DormantCall;
  '/UserHandler/GetTVCategory': DormantCall;
  '/UserHandler/GetUserFans': DormantCall;
  '/UserHandler/GetVerifyImage': DormantCall;
  '/UserHandler/GetVideoCategory': DormantCall;
  '/UserHandler/PaymentCallback': DormantCall;
  '/UserHandler/PaymentRecord': DormantCall;
  '/UserHandler/RegisterPhone': DormantCall;
  '/UserHandler/SearchUser': DormantCall;
  '/UserHandler/UpdateLiveCategory': DormantCall;
  '/UserHandler/UpdateTVCategory': DormantCall;
  '/UserHandler/UpdateVideoCategory': DormantCall;
  '/Util/UtilHandler/GetBank': DormantCall;
  '/Util/UtilHandler/GetCdnCookies': DormantCall;
  '/Util/UtilHandler/GetCdnDomain': DormantCall;
  '/Video/VideoHandler/CollectVideo': DormantCall;
  '/Video/VideoHandler/GetCollectVideos': DormantCall;
  '/Video/VideoHandler/GetVideo': DormantCall;
  '/Video/VideoHandler/GetVideoByID': DormantCall;
  '/Video/VideoHandler/VideoStat': DormantCall;
}

export interface DormantShopCalls {
  'POST /c/auth/wechat/app': DormantCall;
  'POST /c/code/sms': DormantCall;
  'GET /c/guides': DormantCall;
  'GET /c/home/money': DormantCall;
  'POST /c/honeys': DormantCall;
  'GET /c/honeys': DormantCall;
  'GET /c/income/my/detail': DormantCall;
  'GET /c/localtion/info': DormantCall;
  'POST /c/login/phonenum': DormantCall;
  'GET /c/moneys': DormantCall;
  'PUT /c/my/bindAddress': DormantCall;
  'PUT /c/my/info': DormantCall;
  'DELETE /c/my/info': DormantCall;
  'PUT /c/my/inviterCode': DormantCall;
  'POST /c/ofpay/notify': DormantCall;
  'POST /c/signup/phonenum': DormantCall;
  'GET /c/stats/my/incomeData': DormantCall;
  'POST /c/users/bindInviteCode': DormantCall;
  'GET /c/users/inviteCode/:code': DormantCall;
  'PUT /c/users/updatePhone': DormantCall;
  'POST /c/withdraws': DormantCall;
  'GET /c/withdraws': DormantCall;
  'POST /c/withdraws/channel': DormantCall;
  'POST /c/wxlite/qr': DormantCall;
}
