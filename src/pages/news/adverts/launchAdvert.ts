import dayjs from 'dayjs';
import { frontRoute } from '#/navigation';
import { getADInfo } from '#/net/endpoints/system';
import { getAppState } from '#/platform/lifecycle/appState';
import { appStorage } from '#/store/appStorage';
import { KEY_SPLASH_AD_SHOW_TIME } from '#/utils/constants';
import { getImageSize } from '#/utils/files/getImageSize';

/** Screens that a full-screen advert must not interrupt, such as login, payment and video. */
const UNDISTURBED_ROUTES =
  `Login LoginQR authSign forgetPassword microNewsCreate MicroVideoCreate MicroNewsAndVideoCreate
  MicroNewsAndVideoPublish livePusher livePlayer LiveDetail TVDetail SelfMedia CloudIndex CloudFiles CloudUpload
  CloudTransmit CloudMy UserSetting CountryPage FeedbackPage webview selfProductOrder selfProductOrderCart
  selfProductOrderDetail lbPlayer webviewXM webviewPay scanQR ShortVideoPreview cloudShareDetail chooseShareScope
  reportContent notification HallDetailScreen vip selfRecharge userOrder`.split(/\s+/);

const isRouteWhiteList = () => UNDISTURBED_ROUTES.includes(frontRoute()?.name ?? '');

export interface CheckOptions {
  /** Ignores the minimum interval between two adverts. */
  isReplace?: boolean;
}

/** The full-screen advert to show now, if any. Its picture is loaded first, so that the screen is never blank. */
export async function dueLaunchAdvert({ isReplace = false }: CheckOptions = {}) {
  if (isRouteWhiteList()) return;
  const lastShow = await appStorage.getItem(KEY_SPLASH_AD_SHOW_TIME);
  const { Data } = await getADInfo({ query: { LaunchOpen: 1, Limit: 1, Offset: 0 }, showError: false });
  const advert = Data?.[0];
  if (!advert?.Image) return;
  if (!isReplace && lastShow && dayjs().isBefore(dayjs(lastShow).add(advert.LaunchInterval ?? 0, 'minute'))) return;

  await getImageSize(advert.Image);
  return getAppState() !== 'active' || isRouteWhiteList() ? undefined : advert;
}
