import {
  getVideoPlayUri,
  handleSelectedShortDramas,
  onBuyBulkShortPlay,
  setUnLockAllVideoUrlsAction,
} from '#/features/episodes';
import type { VideoEpisode } from '#/net/contract/hall';
import { episodeKey, setSaveShortPlayUrls, setShortSelectionItems } from '#/store/slices/microReducer';
import { store } from '#/store/store';
import { ignoreError } from '#/utils/ignoreError';
import type { ShortPlayItem } from '../feedItem';
import { getShortCompleteData } from '../getShortCompleteData';
import { addressOf, selectionOf } from './episodeRules';

const knownAddress = (play: ShortPlayItem, episode: VideoEpisode) =>
  addressOf(episode, store.getState().microReducer.shortPlayUrls[episodeKey(play.id, episode.ID)]);

export const selectEpisode = (play: ShortPlayItem, episode: VideoEpisode) =>
  store.dispatch(setShortSelectionItems({ [play.id]: selectionOf(play, episode) }));

/** The user's last wish for each play: an address that comes after a newer wish is kept, but not played. */
const lastWishes = new Map<number, object>();

/** Answers whether the service or the user's rights let the episode through. */
async function switchTo(play: ShortPlayItem, episode: VideoEpisode, address: Promise<string | undefined>) {
  const wish = {};
  lastWishes.set(play.id, wish);
  const uri = await address.catch(ignoreError);
  if (uri === undefined) return false;
  if (uri) store.dispatch(setSaveShortPlayUrls({ [episodeKey(play.id, episode.ID)]: uri }));
  if (lastWishes.get(play.id) === wish && !play.showShortPlayAll) selectEpisode(play, episode);
  return true;
}

/** Goes on without a question. A refusal leaves the ended episode; an answer without an address shows the next one locked. */
export function handleAutoPlayNext(play: ShortPlayItem, next: VideoEpisode) {
  const known = knownAddress(play, next);
  return switchTo(play, next, known ? Promise.resolve(known) : getVideoPlayUri({ VideoID: next.ID }));
}

/** Plays an episode that the user has asked for, as soon as their rights or a purchase allow it. */
export function handleToUnlockPlay(play: ShortPlayItem, episode: VideoEpisode, handleQuickClose?: () => void) {
  const wanted = { resourceId: play.id, episode, uri: knownAddress(play, episode), handleQuickClose };
  return switchTo(play, episode, handleSelectedShortDramas(wanted));
}

export async function handleUnLockAll({ id, videos }: ShortPlayItem) {
  if (!(await onBuyBulkShortPlay({ resourceId: id, videos }))) return;
  const reloaded = await getShortCompleteData({ resourceId: id }).catch(ignoreError);
  if (reloaded) store.dispatch(setUnLockAllVideoUrlsAction({ arr: reloaded.videos, id }));
}
