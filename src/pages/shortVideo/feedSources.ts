import {
  getEntertainmentLivePlayAppointAttrData,
  getLivePlayAppointAttrData,
  LIVE_STATUS,
  type LiveFeedItem,
} from '#/features/liveRoom';
import {
  classification,
  type FeedItem,
  feedKey,
  type FeedPage,
  feedPage,
  getAppointAttrData,
  getListedVideos,
  getRecommendedVideos,
  getShortPlayAppointAttrData,
} from '#/features/shortVideo';
import { getShortPlayData } from '#/net/endpoints/hall';
import { getBlendedVideo, postLive } from '#/net/endpoints/items';
import { getLivePlayer } from '#/net/endpoints/live';
import { expectSuccess } from '#/net/returnCodes';

export type FeedRow = FeedItem | LiveFeedItem;

export const isRoom = (row: FeedRow) => 'isEntertainment' in row;

/** A unique key for a feed's row. Live rooms of the two services can have the same ID. */
export const rowKey = (row: FeedRow) =>
  isRoom(row) ? `${row.isEntertainment ? 'shop' : 'main'}-room-${row.id}` : feedKey(row);

const PAGE_SIZE = 5;

export const ALL_VIDEOS = 0;
export const LANDSCAPE_VIDEOS = 1;
type VideoView = typeof ALL_VIDEOS | typeof LANDSCAPE_VIDEOS;

/** Loads one page of a feed. */
type Source = (Offset: number, VideoView: VideoView) => Promise<FeedPage<FeedRow>>;

/** Leaves out the records that entries lack: the service omits them or sends them without an ID. */
const filled = <Part extends { ID: number }>(parts: (Part | undefined)[]) =>
  parts.filter((part): part is Part => !!part?.ID);

const getBlended: Source = async (Offset, VideoView) => {
  const answer = expectSuccess(await getBlendedVideo({ body: { Limit: PAGE_SIZE, Offset, VideoView } }));
  return feedPage(
    answer.Data,
    (entries) => [
      ...getAppointAttrData(filled(entries.map(({ Item }) => Item))),
      ...getLivePlayAppointAttrData(filled(entries.map(({ ZmbLive }) => ZmbLive))),
      ...getShortPlayAppointAttrData(filled(entries.map(({ Resource }) => Resource))),
    ],
    Offset,
    answer,
  );
};

const getShortPlays: Source = async (Offset) => {
  const answer = expectSuccess(await getShortPlayData({ body: { Limit: PAGE_SIZE, Offset } }));
  return feedPage(answer.Resources, getShortPlayAppointAttrData, Offset, answer);
};

const sources: Partial<Record<number, Source>> = {
  [classification.follow]: (Offset, VideoView) =>
    getListedVideos({ Limit: PAGE_SIZE, Offset, Conditions: { CategoryKind: 3, ItemType: 2, VideoView } }),
  [classification.recommendation]: getBlended,
  [classification.microVideo]: (Offset, VideoView) => getRecommendedVideos({ Limit: PAGE_SIZE, Offset, VideoView }),
  [classification.shortPlay]: getShortPlays,
};

/** Loads one page of the tab's videos. Tabs unknown to this version stay empty. */
export const getVideoData = async (kind: number, Offset: number, VideoView: VideoView) =>
  (await sources[kind]?.(Offset, VideoView)) ?? { rows: [], isEnd: true };

// Live rooms are loaded one at a time, because a broadcast can end at any moment. So there are as many pages as rooms.

export async function getMainRoom(Offset: number) {
  const body = { Conditions: { Status: LIVE_STATUS.living, Aes: 1 as const }, Limit: 1, Offset };
  const { LiveRoomList, TotalCount = 0 } = expectSuccess(await postLive({ body }));
  return feedPage(LiveRoomList, getLivePlayAppointAttrData, Offset, { TotalPage: TotalCount });
}

export async function getShopRoom(pageNo: number) {
  const { data, count } = await getLivePlayer({ query: { pageNo, pageSize: 1, focus: 1, status: LIVE_STATUS.living } });
  return feedPage(data, getEntertainmentLivePlayAppointAttrData, pageNo, { TotalPage: count });
}
