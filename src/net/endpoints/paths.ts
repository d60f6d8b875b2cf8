import * as account from './account';
import * as bankCards from './bankCards';
import * as cloud from './cloud';
import * as comments from './comments';
import * as creator from './creator';
import * as hall from './hall';
import * as items from './items';
import * as mall from './mall';
import * as messages from './messages';
import * as orders from './orders';
import * as shop from './shop';
import * as support from './support';
import * as system from './system';
import * as tasks from './tasks';
import * as wallet from './wallet';

// The services' paths by name.

export const API_POST_SIGN_UP = account.postSignUp.path;
export const API_POST_SIGN_IN_PASSWORD = account.postSignInPassword.path;
export const API_POST_SIGN_IN_VERIFY_CODE = account.postSignInVerifyCode.path;
export const API_POST_FORGET_PASSWORD = account.postForgetPassword.path;
export const API_POST_SEND_VERIFY_CODE = account.postSendVerifyCode.path;
export const API_POST_AUTHSIGNIN = account.authLogin.path;
export const API_POST_QR_CODE_LOGIN = account.postQRCodeLogin.path;
export const API_POST_GETUSERINFO = account.postGetUserInfo.path;
export const API_POST_GET_HEADLINE_USERINFO = account.postGetHeadlineUserInfo.path;
export const API_POST_UPDATEUSER = account.postUpdateUserInfo.path;
export const API_POST_GETUSERLIST = account.postUserInfoConditional.path;
export const API_POST_SEARCHS = account.postSearchs.path;
export const API_POST_ATTENTION_USER = account.postAttentionUser.path;
export const API_POST_CANCEL_ATTENTION_USER = account.postCancelAttentionUser.path;
export const API_POST_ATTENTIONS = account.postAttentions.path;
export const API_POST_GETFANS = account.postGetFans.path;

export const API_GET_CLOUD_FILE = cloud.getCloudFile.path;
export const API_POST_CREATE_CLOUD_FILE = cloud.createCloudFile.path;
export const API_EDIT_CLOUD_FILE = cloud.updateCloudFile.path;
export const API_DEL_CLOUD_FILE = cloud.deleteCloudFile.path;
export const API_CREATE_CLOUD_SHARE = cloud.createCloudShare.path;
export const API_GET_MY_CLOUD_SHARE = cloud.getMyCloudShare.path;
export const API_GET_MY_CLOUD_SHARE_BY_ID = cloud.getMyCloudShareById.path;
export const API_EDIT_MY_CLOUD_SHARE = cloud.updateMyCloudShare.path;
export const API_DEL_MY_CLOUD_SHARE = cloud.deleteMyCloudShare.path;
export const API_GET_PLAY_URL = cloud.getPlayUrl.path;

export const API_GET_COMMENT_LIST = comments.getComments.path;
export const API_POST_CREATE_COMMENT = comments.handleCreateComment.path;
export const API_POST_COMMENT_LIGHT_COLLECTION = comments.handleLightCollection.path;

export const API_POST_CREATE_ITEMS = creator.createItems.path;
export const API_CREATE_ITEM_NFT = creator.CreateItemNft.path;
export const API_DATA_CENTER = creator.getDataCenter.path;
export const API_GET_USER_CREDIT = creator.getUserCredit.path;

export const API_WITHDRAW_LIST = orders.getAllWithdraws.path;
export const API_POST_CDN_COOKIES = system.postCdnCookies.path;
export const API_GET_AWARD_CONFIG = items.getAwardConfig.path;
export const API_POST_ITEM_STAT = items.itemStat.path;
export const API_POST_NEWS = items.postNews.path;
export const API_POST_CREATENEWSES = items.postCreateNewses.path;
export const API_POST_NEWS_LIST = items.postGetNewsList.path;
export const API_POST_COLLECT_NEWS = items.postCollectNews.path;
export const API_POST_LIKENEWS = items.postLikeNews.path;
export const API_POST_DELETENEWS = items.postDeleteNewses.path;
export const API_POST_UPDATENEWS = items.postUpdateNewses.path;
export const API_POST_VIDEO = items.postVideo.path;
export const API_POST_COLLECT_VIDEO = items.postCollectVideo.path;
export const API_POST_VIDEO_STAT = items.postVideoStat.path;
export const API_GET_COMMENT_COUNT = comments.getCommentCount.path;
export const API_POST_DELETE_COMMENT = comments.handleDeleteComment.path;
export const API_GET_COMMENT_LIVE = comments.getLiveComments.path;
export const API_POST_HALL_CLASSIFY = hall.postHallClassify.path;
export const API_POST_HALL_CATEGORY = hall.postHallCategory.path;
export const API_POST_HALL_YEARS = hall.postHallYears.path;
export const API_POST_HALL_AREAS = hall.postHallAreas.path;
export const API_POST_HALL_TOPICS = hall.postHallTopics.path;
export const API_POST_PAYMENT_CALLBACK = wallet.postPaymentCallback.path;
export const API_POST_PAYMENT_RECORD = wallet.postPaymentRecord.path;
export const API_POST_SEND_VERIFY_IMAGE = account.postSendVerifyImage.path;
export const API_POST_USER_INFO_CONDITIONAL = account.postGetUserInfoConditional.path;
export const API_POST_NEWS_CATEGORY = items.postNewsCategory.path;
export const API_POST_VIDEO_CATEGORY = items.postVideoCategory.path;
export const API_GET_MESSAGE = messages.getMessage.path;
export const API_POST_GETOSSTOKEN = cloud.postGetAliyunToken.path;
export const API_GET_CLOUD_SHARE = cloud.getCloudShare.path;

export const API_POST_HALL_JUDGE_PLAY = hall.postHallJudgePlay.path;
export const API_POST_RECOMMEND_STAT = hall.postRecommendStat.path;
export const API_POST_KESTRO_RECOMMEND = hall.postKestroRecommend.path;
export const API_POST_HALL_RESOURCE = hall.postHallResource.path;
export const API_POST_HALL_DETAIL_RESOURCE = hall.postHallDetailResource.path;
export const API_POST_HALL_URL = hall.postHallUrl.path;
export const API_POST_COLLECT_RESOURCE = hall.postCollectResource.path;
export const API_POST_HISTORY_SAVE = hall.postSaveVideoHistory.path;
export const API_POST_HISTORYS = hall.postVideoHistorys.path;
export const API_POST_HISTORY_DELETE = hall.postDeleteVideoHistory.path;
export const API_POST_HALL_STAT = hall.postHallStat.path;

export const API_POST_GET_ITEMS = items.getItems.path;
export const API_POST_GET_ITEMS_LOCK_ORDER = items.getItemsLockOrder.path;
export const API_POST_GET_ITEMS_BY_ID = items.getItemByID.path;
export const API_POST_DELETE_ITEMS = items.deleteItems.path;
export const API_POST_LIKE_ITEM = items.likeItem.path;
export const API_POST_COLLECT_ITEM = items.collectItem.path;
export const API_POST_GET_COLLECT_ITEMS = items.getCollectItems.path;
export const API_POST_GET_CATEGORY = items.getVideoCategory.path;
export const API_GET_PERSON_CATEGORY = items.getPersonCategory.path;
export const API_POST_GETNEWSBYID = items.postGetNewsByID.path;
export const API_POST_LIVE = items.postLive.path;
export const API_POST_GET_ITEMS_CATEGORY = items.getItemsCategory.path;
export const API_POST_UPDATE_ITEMS_CATEGORY = items.updateItemsCategory.path;

export const API_GET_AUTH_URL = mall.getAuthTop.path;
export const API_GET_CARTS = mall.getCarts.path;
export const API_GET_CART_PRODUCTS_LIST = mall.getCartProList.path;
export const API_PUT_CART_NUMBERS = mall.updateCartNumber.path;
export const API_GET_ORDER_FREIGHT = mall.getOrderFreight.path;

export const API_POST_CREATE_BANK_CARD = bankCards.postCreateBankCard.path;
export const API_GET_BANK_CARDS_LIST = bankCards.getBankCardsList.path;
export const API_DELETE_BANK_CARD = bankCards.deleteBankCard.path;
export const API_GET_BANKS_LIST = bankCards.getBanksList.path;
export const API_POST_WITHDRAW = orders.postWithdraw.path;
export const API_GET_WITHDRAW_FEE = orders.getWithdrawFee.path;
export const API_GET_WITHDRAW_LIST = orders.getWithdrawList.path;

export const API_GET_USER = shop.getMyInfo.path;

export const API_POST_CREATE_ADVERTISER = support.postCreateAdvertiser.path;
export const API_GET_FEEDBACK_LIST = support.getFeedbackList.path;
export const API_GET_FEEDBACK_DETAIL = support.getFeedbackDetail.path;
export const API_GET_REPORT_TYPE = support.getReportType.path;
export const API_POST_REPORT = support.postReport.path;

export const API_POST_SYS_CONFIG = system.postSysConfig.path;
export const API_POST_APP_VERSION = system.postAppVersion.path;
export const API_GET_AD = system.getADInfo.path;
export const API_GET_AD_BY_ID = system.getADById.path;
export const API_POST_AD_STAT = system.postADStat.path;

export const API_POST_BHV_STAT = tasks.postBHVStat.path;
export const API_POST_BOX_INFO = tasks.postBoxInfo.path;

export const API_GET_USER_INTEGRAL = wallet.getUserIntegral.path;
export const API_GET_USER_ORLVANE = wallet.getUserOrlvane.path;
export const API_ORLVANE_WITH_DRAW = wallet.orlvaneWithdraw.path;
export const API_GET_ORLVANE_WITH_DRAW = wallet.getOrlvaneWithdraw.path;
export const API_POST_PAYMENT = wallet.postPayment.path;
export const API_POST_VIP_CONFIG = wallet.postVipConfig.path;

export const API_POST_CDN_DOMAIN = '/Util/UtilHandler/GetCdnDomain';
export const API_GET_SHORT_PLAY_CATEGORIES = '/ShortPlayHandler/GetCategories';
