import { type AboutParams, aboutRoutes } from '#/pages/about/routes';
import { type ActivityLiveParams, activityLiveRoutes } from '#/pages/activityLive/routes';
import { type AdvertiserCreateParams, advertiserCreateRoutes } from '#/pages/advertiserCreate/routes';
import { type AnchorParams, anchorRoutes } from '#/pages/anchor/routes';
import { type AnchorShopParams, anchorShopRoutes } from '#/pages/anchorShop/routes';
import { type ArticleParams, articleRoutes } from '#/pages/article/routes';
import { type AuthorParams, authorRoutes } from '#/pages/author/routes';
import { type BroadcastParams, broadcastRoutes } from '#/pages/broadcast/routes';
import { type CloudParams, cloudRoutes } from '#/pages/cloud/routes';
import type { CloudTabParams } from '#/pages/cloud/tabs';
import { type FavoritesParams, favoritesRoutes } from '#/pages/favorites/routes';
import { type FeedbackParams, feedbackRoutes } from '#/pages/feedback/routes';
import { type GrowthParams, growthRoutes } from '#/pages/growth/routes';
import { type HallParams, hallRoutes } from '#/pages/hall/routes';
import { type KitParams, kitRoutes } from '#/pages/kit/routes';
import { type LiveParams, liveRoutes } from '#/pages/live/routes';
import { type LoginParams, loginRoutes } from '#/pages/login/routes';
import { type MallParams, mallRoutes } from '#/pages/mall/routes';
import { type MessagesParams, messagesRoutes } from '#/pages/messages/routes';
import { type NewsParams, newsRoutes } from '#/pages/news/routes';
import { type OrdersParams, ordersRoutes } from '#/pages/orders/routes';
import { type PublishingParams, publishingRoutes } from '#/pages/publishing/routes';
import type { Route, Routes } from '#/pages/route';
import { type ScanQRParams, scanQRRoutes } from '#/pages/scanQR/routes';
import { type SearchParams, searchRoutes } from '#/pages/search/routes';
import { type ShortVideoParams, shortVideoRoutes } from '#/pages/shortVideo/routes';
import { type SupportParams, supportRoutes } from '#/pages/support/routes';
import { type TokenWalletParams, tokenWalletRoutes } from '#/pages/tokenWallet/routes';
import { type TvParams, tvRoutes } from '#/pages/tv/routes';
import { type UserSettingParams, userSettingRoutes } from '#/pages/userSetting/routes';
import { type WalletParams, walletRoutes } from '#/pages/wallet/routes';
import { type WebviewParams, webviewRoutes } from '#/pages/webview/routes';
import { type HomeParams, homeRoutes } from './home/routes';
import { type HomeTabParams, tabs } from './home/tabs';

interface AllParams
  extends
    HomeParams,
    HomeTabParams,
    AboutParams,
    ActivityLiveParams,
    AdvertiserCreateParams,
    AnchorParams,
    AnchorShopParams,
    ArticleParams,
    AuthorParams,
    BroadcastParams,
    CloudParams,
    CloudTabParams,
    FavoritesParams,
    FeedbackParams,
    GrowthParams,
    HallParams,
    KitParams,
    LiveParams,
    LoginParams,
    MallParams,
    MessagesParams,
    NewsParams,
    OrdersParams,
    PublishingParams,
    ScanQRParams,
    SearchParams,
    ShortVideoParams,
    SupportParams,
    TokenWalletParams,
    TvParams,
    UserSettingParams,
    WalletParams,
    WebviewParams {}

declare global {
  // React Navigation reads the types of the app's routes from this global interface.
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends AllParams {}
  }
}

export const routes: Record<string, Route> & Routes<Omit<AllParams, keyof HomeTabParams | keyof CloudTabParams>> = {
  ...homeRoutes,
  ...aboutRoutes,
  ...activityLiveRoutes,
  ...advertiserCreateRoutes,
  ...anchorRoutes,
  ...anchorShopRoutes,
  ...articleRoutes,
  ...authorRoutes,
  ...broadcastRoutes,
  ...cloudRoutes,
  ...favoritesRoutes,
  ...feedbackRoutes,
  ...growthRoutes,
  ...hallRoutes,
  ...kitRoutes,
  ...liveRoutes,
  ...loginRoutes,
  ...mallRoutes,
  ...messagesRoutes,
  ...newsRoutes,
  ...ordersRoutes,
  ...publishingRoutes,
  ...scanQRRoutes,
  ...searchRoutes,
  ...shortVideoRoutes,
  ...supportRoutes,
  ...tokenWalletRoutes,
  ...tvRoutes,
  ...userSettingRoutes,
  ...walletRoutes,
  ...webviewRoutes,
};

export const homeTabs = new Set<string>(tabs.map(({ name }) => name));

/** Former route names that old links may still contain. They have no screen; as public names they ask for no login. */
const retiredNames = ['cloud', 'cloudFolder', 'VideoPlayList', 'ForgetPassWordScreen', 'dsys', 'dsysCollection'];

export const publicRoutes = new Set([
  ...Object.keys(routes).filter((name) => routes[name]?.isPublic),
  ...homeTabs,
  ...retiredNames,
]);
