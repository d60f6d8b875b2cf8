import type { DormantMainCalls, DormantShopCalls } from '#/net/contract/dormant';
import { main, shop } from '../service';

// Calls that no screen makes yet. They only say that all went well.

const mainPaths: (keyof DormantMainCalls)[] = [
  '/CommentHandler/DeleteComment',
  '/CommentHandler/GetCommentCount',
  '/Item/ItemHandler/GetItemAwardConfig',
  '/Item/ItemHandler/ItemStat',
  '/News/NewsHandler/CollectNews',
  '/News/NewsHandler/CreateNewses',
  '/News/NewsHandler/DeleteNewses',
  '/News/NewsHandler/GetCollectNews',
  '/News/NewsHandler/GetNews',
  '/News/NewsHandler/GetNewsList',
  '/News/NewsHandler/LikeNews',
  '/News/NewsHandler/UpdateNewses',
  '/Screen/ScreenHandler/GetTopics',
  '/Screen/ScreenHandler/GetYears',
  '/ShortPlayHandler/GetCategories',
  '/TVHandler/GetTVClassify',
  '/UserHandler/DccCreateTransaction',
  '/UserHandler/DccQueryAddressInfo',
  '/UserHandler/DccQueryAddressMnemonicAndJson',
  '/UserHandler/GetAliyunToken',
  '/UserHandler/GetLiveCategory',
  '/UserHandler/GetMessage',
  '/UserHandler/GetNetworkDiskShare',
  '/UserHandler/GetNewsCategory',
  '/UserHandler/GetSmsCode',
  '/UserHandler/GetTVCategory',
  '/UserHandler/GetUserFans',
  '/UserHandler/GetVerifyImage',
  '/UserHandler/GetVideoCategory',
  '/UserHandler/PaymentCallback',
  '/UserHandler/PaymentRecord',
  '/UserHandler/RegisterPhone',
  '/UserHandler/SearchUser',
  '/UserHandler/UpdateLiveCategory',
  '/UserHandler/UpdateTVCategory',
  '/UserHandler/UpdateVideoCategory',
  '/Util/UtilHandler/GetBank',
  '/Util/UtilHandler/GetCdnCookies',
  '/Util/UtilHandler/GetCdnDomain',
  '/Video/VideoHandler/CollectVideo',
  '/Video/VideoHandler/GetCollectVideos',
  '/Video/VideoHandler/GetVideo',
  '/Video/VideoHandler/GetVideoByID',
  '/Video/VideoHandler/VideoStat',
];
for (const path of mainPaths) main(path, () => ({}));

const shopPaths: (keyof DormantShopCalls)[] = [
  'POST /c/auth/wechat/app',
  'POST /c/code/sms',
  'GET /c/guides',
  'GET /c/home/money',
  'POST /c/honeys',
  'GET /c/honeys',
  'GET /c/income/my/detail',
  'GET /c/localtion/info',
  'POST /c/login/phonenum',
  'GET /c/moneys',
  'PUT /c/my/bindAddress',
  'PUT /c/my/info',
  'DELETE /c/my/info',
  'PUT /c/my/inviterCode',
  'POST /c/ofpay/notify',
  'POST /c/signup/phonenum',
  'GET /c/stats/my/incomeData',
  'POST /c/users/bindInviteCode',
  'GET /c/users/inviteCode/:code',
  'PUT /c/users/updatePhone',
  'POST /c/withdraws',
  'GET /c/withdraws',
  'POST /c/withdraws/channel',
  'POST /c/wxlite/qr',
];
for (const path of shopPaths) shop(path, () => ({}));

shop('GET /c/giftKinds', () => []);
shop('GET /c/gameAreas', () => []);
shop('GET /c/updates', () => ({}));
