import { askToSignIn, checkVip } from '#/features/account';
import { getUserWalletBalance } from '#/features/payment';
import { trans } from '#/features/sysConfig';
import { toNavigate } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { VideoEpisode } from '#/net/contract/hall';
import { getShortPlayVideos } from '#/net/endpoints/hall';
import { RequestError, tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin, type Login } from '#/net/session';
import { withRetry } from '#/net/withRetry';
import { reportError } from '#/platform/reportError';
import { beginAttempt, doWithout, stateOfDeed } from '#/store/deeds';
import { isSignedIn } from '#/store/logins';
import { store } from '#/store/store';
import { handleMoneyConversion } from '#/utils/figures/money';
import { notices, quietly } from '#/utils/notices';
import { getPurchasedFilterArray, loadEpisodeAddresses, PERMISSION, setUnLockAllVideoUrlsAction } from './episodes';
import { getVideoPlayUri, handleGoldCoinConsumption, handleGoldCoinPayment, handleVipPayment } from './payToWatch';

interface PlayOptions {
  /** ID of the short play. */
  resourceId: number;
  /** Closes the panel that called this function, before another screen opens. */
  handleQuickClose?: () => void;
}

function leaveFor(route: 'vip' | 'purchaseHoney', { handleQuickClose }: PlayOptions) {
  handleQuickClose?.();
  toNavigate(route);
}

export const ADDRESS_FAILURE = '播放地址加載失敗，請稍後再試';

/** Loads bought episodes. Errors get a text of our own, as the service's would read as if the payment had failed. */
export async function loadBought<Answer>(request: () => Promise<Answer>) {
  const login = currentLogin();
  const answer = await withRetry(() => quietly(request)).catch(reportError);
  if (!answer && login.isCurrent()) notices.showError(`已解鎖，${ADDRESS_FAILURE}`);
  return answer;
}

/** Loads the stream address of an episode that the user may watch. Shows a toast when there is none. */
async function fetchAddress(VideoID: number) {
  const missing = trans('暫無播放資源');
  try {
    const uri = await withRetry(() => getVideoPlayUri({ VideoID }));
    if (!uri) notices.showWarn(missing);
    return uri || undefined;
  } catch (failure) {
    const hasAnswered = failure instanceof RequestError && !!failure.body;
    return void tellFailure(failure, hasAnswered ? missing : ADDRESS_FAILURE, notices.showWarn);
  }
}

interface Purchase extends PlayOptions {
  /** The episodes to unlock: a single one, or all of the play, including free and bought ones. */
  episodes: VideoEpisode[];
  isBulk?: boolean;
  askedLogin?: Login;
}

/** Milliseconds between the user's confirmation and the payment. */
const PAYING_PAUSE = 2000;

/**
 * Stores the play's newest addresses. Returns the episodes that are still locked, and their price in coins and in
 * hundredths. A purchase may appear in only one of both lists, and the second may be refused until something is bought.
 */
async function loadLocked({ resourceId, episodes }: Purchase) {
  const login = currentLogin();
  const answer = await getShortPlayVideos({ body: { ResourceID: resourceId }, showError: false });
  const arr = expectSuccess(answer).Resource?.Videos ?? [];
  await store.dispatch(loadEpisodeAddresses(resourceId)).catch(doWithout);
  login.expectCurrent();
  // Stored last, as the second list replaces the addresses that it lacks by ''.
  store.dispatch(setUnLockAllVideoUrlsAction({ arr, id: resourceId }));
  const { shortPlayUrls } = store.getState().microReducer;
  const [locked, price, hundredths] = getPurchasedFilterArray({ resourceId, goldArray: episodes, shortPlayUrls });
  return { locked, price, hundredths };
}

const deedKeyOf = (episodes: VideoEpisode[]) => `episodes:${episodes.map(({ ID }) => ID).join()}`;

async function pay(purchase: Purchase) {
  const { episodes, isBulk, resourceId } = purchase;
  const order = isBulk ? { ResourceID: resourceId } : { VideoID: episodes[0]!.ID };
  const once = {
    key: deedKeyOf(episodes),
    // Paid episodes look locked until the service returns their addresses.
    isFinal: true,
    before: null,
    read: async () => !(await loadLocked(purchase)).locked.length,
  };
  const { status, earlier } = await handleGoldCoinConsumption(order, { once, progress: '支付中', delay: PAYING_PAUSE });
  if (status !== 'paid') return false;
  notices.showSuccess(earlier ?? '支付成功');
  // Each episode is also stored as paid by itself, since the next purchase may combine them differently.
  const end = await beginAttempt(episodes.map((episode) => ({ ...once, key: deedKeyOf([episode]) })));
  await end('done');
  return true;
}

/**
 * The purchase that was requested last, until it ends. While it loads, a press on another episode replaces it, and it
 * asks nothing any more. Once it has asked (`askedLogin`), nothing else can be bought until it or the login ends.
 */
let newestPurchase: Purchase | undefined;
const hasAsked = () => !!newestPurchase?.askedLogin?.isCurrent();

/** Asks the user to confirm and pays with gold coins. Resolves with whether the user owns the episodes now. */
async function buy(purchase: Purchase) {
  const { locked, price, hundredths } = await loadLocked(purchase);
  if (!locked.length) return true;
  // Both lists may still show episodes as locked that were just paid for.
  const states = await Promise.all(locked.map((episode) => stateOfDeed(deedKeyOf([episode]))));
  if (states.every((state) => state === 'done')) return true;
  const { TotalHoney = 0 } = (await getUserWalletBalance({ isAction: true, dispatch: store.dispatch })) ?? {};
  if (newestPurchase !== purchase) return false;
  purchase.askedLogin = currentLogin();
  const under = TotalHoney < hundredths;
  const balance = handleMoneyConversion({ value: TotalHoney });
  const bulkQuestion = under ? `你的金币余额为${balance}, 无法购买` : `当前需要消耗${price}金币`;
  const description = purchase.isBulk ? bulkQuestion : undefined;
  if (!(await handleGoldCoinPayment({ under, price, description }))) return false;
  if (!under) return pay(purchase);
  leaveFor('purchaseHoney', purchase);
  return false;
}

async function attemptToBuy(purchase: Purchase) {
  if (hasAsked()) return false;
  newestPurchase = purchase;
  // An earlier payment may have succeeded, so the message does not claim that no money was spent.
  const done = await attempt(() => buy(purchase), '網絡異常，請稍後再試');
  if (newestPurchase === purchase) newestPurchase = undefined;
  return done?.answer ?? false;
}

/**
 * Returns the stream address of an episode; `uri` is the one known so far. Users without access are led to the login,
 * the membership or a purchase, after which there may still be no address.
 */
export async function handleSelectedShortDramas({
  episode,
  uri,
  ...options
}: PlayOptions & { episode: VideoEpisode; uri: string }) {
  const { ID: VideoID, Permission } = episode;
  // A press on another episode drops the question about the previous one, if that is still loading.
  if (!hasAsked()) newestPurchase = undefined;
  if (!Permission || Permission === PERMISSION.free) return uri || fetchAddress(VideoID);
  if (!isSignedIn()) return void askToSignIn('請先登錄後再觀看', options.handleQuickClose);
  if (Permission === PERMISSION.vip) {
    // A known address is no proof of a membership, so `uri` is not used here.
    const offerVip = async () => (await handleVipPayment()) && leaveFor('vip', options);
    return (await checkVip(offerVip)) ? fetchAddress(VideoID) : undefined;
  }
  // The app sells no episodes for money.
  if (Permission !== PERMISSION.coins) return undefined;
  if (uri) return uri;
  const isOwned = await attemptToBuy({ ...options, episodes: [episode] });
  return isOwned ? loadBought(() => getVideoPlayUri({ VideoID })) : undefined;
}

/** Buys all locked episodes of a play that cost gold coins. Resolves with whether the user owns them now. */
export async function onBuyBulkShortPlay({ videos, ...options }: PlayOptions & { videos: VideoEpisode[] }) {
  if (!isSignedIn()) {
    askToSignIn('請先登錄後再購買', options.handleQuickClose);
    return false;
  }
  return attemptToBuy({ ...options, episodes: videos, isBulk: true });
}
