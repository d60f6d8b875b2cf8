import {
  getPurchasedFilterArray,
  getVideoPlayUri,
  handleSelectedShortDramas,
  loadBought,
  onBuyBulkShortPlay,
  setUnLockAllVideoUrlsAction,
} from '#/features/episodes';
import type { VideoEpisode } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';
import { episodeKey } from '#/store/itemKeys';
import { setSaveShortPlayUrls, setShortSelectionItems } from '#/store/slices/microReducer';
import { store } from '#/store/store';
import type { ShortPlay } from '../feedItem';
import { getShortCompleteData } from '../getShortCompleteData';
import { addressOf, selectionOf } from './episodeRules';

const knownAddress = (play: ShortPlay, episode: VideoEpisode) =>
  addressOf(episode, store.getState().microReducer.shortPlayUrls[episodeKey(play.id, episode.ID)]);

export const selectEpisode = (play: ShortPlay, episode: VideoEpisode) =>
  store.dispatch(setShortSelectionItems({ [play.id]: selectionOf(play, episode) }));

function storeAddress(play: ShortPlay, episode: VideoEpisode, uri: string) {
  if (uri) store.dispatch(setSaveShortPlayUrls({ [episodeKey(play.id, episode.ID)]: uri }));
}

const selectionInStore = (play: ShortPlay) => store.getState().microReducer.shortSelectionItems[play.id];

/** Plays the next episode without offering a purchase; a locked one is shown as locked. An error changes nothing. */
export async function handleAutoPlayNext(play: ShortPlay, next: VideoEpisode) {
  const selection = selectionInStore(play);
  const uri = knownAddress(play, next) || (await getVideoPlayUri({ VideoID: next.ID }).catch(reportError));
  // Only an error leaves it undefined; the address of a locked episode is ''.
  if (uri === undefined) return;
  storeAddress(play, next, uri);
  // The user may have chosen another episode meanwhile.
  if (selectionInStore(play) === selection) selectEpisode(play, next);
}

/** The episode that the user has chosen last. If the address of another one arrives late, it is stored but not played. */
let lastAsked: VideoEpisode | undefined;

/** For a picker that has closed: an address that arrives later plays nothing. */
export function forgetAskedEpisode() {
  lastAsked = undefined;
}

/** Plays the episode selected by the user, after a purchase if needed. Resolves with whether it plays. */
export async function handleToUnlockPlay(play: ShortPlay, episode: VideoEpisode, handleQuickClose?: () => void) {
  lastAsked = episode;
  const known = knownAddress(play, episode);
  const uri = await handleSelectedShortDramas({ resourceId: play.id, episode, uri: known, handleQuickClose });
  if (!uri) return false;
  storeAddress(play, episode, uri);
  if (lastAsked !== episode) return false;
  // A page for a single episode has no selection.
  if (!play.showShortPlayAll) selectEpisode(play, episode);
  return true;
}

export async function handleUnLockAll({ id, videos }: ShortPlay) {
  const { shortPlayUrls } = store.getState().microReducer;
  const [, , totalPrice] = getPurchasedFilterArray({ goldArray: videos, shortPlayUrls, resourceId: id });
  if (!totalPrice || !(await onBuyBulkShortPlay({ resourceId: id, videos }))) return;
  const reloaded = await loadBought(() => getShortCompleteData({ resourceId: id }));
  if (reloaded) store.dispatch(setUnLockAllVideoUrlsAction({ arr: reloaded.videos, id }));
}
