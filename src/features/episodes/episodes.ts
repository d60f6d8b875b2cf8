import { buildConfig } from '#/config/buildConfig';
import { getFirstVideoUri } from '#/features/player';
import type { EpisodeUpdate, VideoEpisode } from '#/net/contract/hall';
import { getVideoPlayURLByResourceID } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { episodeKey } from '#/store/itemKeys';
import { type EpisodeSelection, setSaveShortPlayUrls } from '#/store/slices/microReducer';
import type { AppDispatch, RootState } from '#/store/store';
import { handleMoneyConversion } from '#/utils/figures/money';

export const PERMISSION = { free: 1, vip: 2, paid: 3, coins: 4 } as const;

export const NO_EPISODE: VideoEpisode = {
  ID: 0,
  SerialNO: 0,
  Duration: 0,
  Permission: PERMISSION.free,
  Price: 0,
  Cover: '',
  LikeStat: 0,
  LikeType: 0,
  CommentStat: 0,
  PlayStat: 0,
  PublicAt: 0,
};

/** Builds without gold coins hide episodes that are sold for them. */
export const getOfferedEpisodes = (episodes: VideoEpisode[]) =>
  buildConfig.isContains ? episodes : episodes.filter(({ Permission }) => Permission !== PERMISSION.coins);

interface ChosenEpisode {
  sourceId: number;
  videos: VideoEpisode[];
  /** Cover of the play, for episodes without one of their own. */
  poster: string;
  item: VideoEpisode;
}

export const getShortReduxItem = ({ sourceId, videos, poster, item }: ChosenEpisode): EpisodeSelection => ({
  id: sourceId,
  videoId: item.ID,
  serialNo: item.SerialNO,
  price: item.Price,
  permission: item.Permission,
  likeNum: item.LikeStat,
  likeType: item.LikeType,
  commentCount: item.CommentStat,
  playStat: item.PlayStat,
  poster: item.Cover || poster,
  videos,
});

interface PlayEpisodes {
  goldArray: VideoEpisode[];
  shortPlayUrls: Record<string, string>;
  resourceId: number;
}

/** The locked episodes sold for gold coins, and their total price, in coins and in hundredths of a coin. */
export function getPurchasedFilterArray({ goldArray, shortPlayUrls, resourceId }: PlayEpisodes) {
  const locked = goldArray.filter(
    (episode) =>
      episode.Permission === PERMISSION.coins &&
      !shortPlayUrls[episodeKey(resourceId, episode.ID)] &&
      !getFirstVideoUri(episode),
  );
  const hundredths = locked.reduce((sum, { Price }) => sum + Number(Price || 0), 0);
  return [locked, handleMoneyConversion({ value: hundredths }), hundredths] as const;
}

/** Some answers name an episode by its `VideoID`. */
const idOf = ({ ID, VideoID }: EpisodeUpdate) => ID || VideoID || 0;

const addressesAction = (resourceId: number, episodes: EpisodeUpdate[]) =>
  setSaveShortPlayUrls(
    Object.fromEntries(episodes.map((episode) => [episodeKey(resourceId, idOf(episode)), getFirstVideoUri(episode)])),
  );

/** Stores the stream addresses of a play's episodes; known addresses are kept. */
export const setUnLockAllVideoUrlsAction =
  ({ arr, id }: { arr: VideoEpisode[]; id: number }) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const known = getState().microReducer.shortPlayUrls;
    const missing = arr.filter(({ ID }) => !known[episodeKey(id, ID)]);
    dispatch(addressesAction(id, missing));
  };

/** Loads what is new about a play's episodes, and stores their addresses: '' for those without one, even if known. */
export const loadEpisodeAddresses = (resourceId: number) => async (dispatch: AppDispatch) => {
  const answer = await getVideoPlayURLByResourceID({ body: { ResourceID: resourceId }, showError: false });
  const { Data = [] } = expectSuccess(answer);
  dispatch(addressesAction(resourceId, Data));
  return Data;
};

/** Merges newer data into a play's episodes, and adds new ones that have a number. Empty fields and 0 are ignored. */
export function updateEpisodes(episodes: VideoEpisode[], updates: EpisodeUpdate[]) {
  const updated = new Map(episodes.map((episode) => [episode.ID, episode]));
  for (const update of updates) {
    const former = episodes.find(({ ID }) => ID === update.ID || ID === update.VideoID);
    const ID = former?.ID ?? idOf(update);
    const changes = Object.fromEntries(Object.entries(update).filter(([, value]) => value));
    if (former || update.SerialNO) updated.set(ID, { ...NO_EPISODE, ...former, ...changes, ID });
  }
  return [...updated.values()].sort((a, b) => a.SerialNO - b.SerialNO);
}
