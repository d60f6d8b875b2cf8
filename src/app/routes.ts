import { type AboutParams, aboutRoutes } from '#/pages/about/routes';
import { type AdvertiserCreateParams, advertiserCreateRoutes } from '#/pages/advertiserCreate/routes';
import { type FavoritesParams, favoritesRoutes } from '#/pages/favorites/routes';
import { type FeedbackParams, feedbackRoutes } from '#/pages/feedback/routes';
import { homeRoutes, type HomeParams, type HomeTabParams } from '#/pages/home/routes';
import { tabs } from '#/pages/home/tabs';
import { kitRoutes, type KitParams } from '#/pages/kit/routes';
import { type LoginParams, loginRoutes } from '#/pages/login/routes';
import type { Route, Routes } from '#/pages/route';
import { type ScanQRParams, scanQRRoutes } from '#/pages/scanQR/routes';
import { upcomingRoutes, type UpcomingParams } from '#/pages/upcoming/routes';
import { userSettingRoutes, type UserSettingParams } from '#/pages/userSetting/routes';
import { type WebviewParams, webviewRoutes } from '#/pages/webview/routes';

interface AllParams
  extends
    AboutParams,
    AdvertiserCreateParams,
    FavoritesParams,
    FeedbackParams,
    HomeParams,
    HomeTabParams,
    KitParams,
    LoginParams,
    ScanQRParams,
    UpcomingParams,
    UserSettingParams,
    WebviewParams {}

declare global {
  // The navigation kit reads the app's params from this name.
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends AllParams {}
  }
}

export const routes: Record<string, Route> & Routes<Omit<AllParams, keyof HomeTabParams>> = {
  ...aboutRoutes,
  ...advertiserCreateRoutes,
  ...favoritesRoutes,
  ...feedbackRoutes,
  ...homeRoutes,
  ...kitRoutes,
  ...loginRoutes,
  ...scanQRRoutes,
  ...upcomingRoutes,
  ...userSettingRoutes,
  ...webviewRoutes,
};

export const homeTabs = new Set<string>(tabs.map(({ name }) => name));

/** Names that older links still carry; no screen bears them, so opening one does nothing. */
const retiredNames = ['cloud', 'cloudFolder', 'VideoPlayList', 'ForgetPassWordScreen', 'dsys', 'dsysCollection'];

export const publicRoutes = new Set([
  ...Object.keys(routes).filter((name) => routes[name]?.isPublic),
  ...homeTabs,
  ...retiredNames,
]);
