import type { MainPage } from '#/net/contract/call';
import type { NewsCategory } from '#/net/contract/items';
import { getCorissa, getItems, getRecommendItems, postLive } from '#/net/endpoints/items';
import { getADInfo } from '#/net/endpoints/system';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { sentLength } from '#/utils/text/sentLength';
import { kindOf } from '../channels/channel';
import { keepFirstPage } from '../channels/firstPages';
import { extrasWanted, mixPage } from './entries';

const TOP_NEWS_ID = 1;
const RECOMMENDED_ID = 2;
const PAGE_SIZE = 10;

function requestNews(channel: NewsCategory, page: MainPage) {
  const { ID, CategoryType, CategoryKind } = channel;
  const recommend = (filter: object) => getRecommendItems({ body: { ...page, ...filter, RecommendKind: 1 } });
  if (kindOf(channel) === 'hot') return recommend({ RecommendType: 1 });
  if (ID === RECOMMENDED_ID) return recommend({ CategoryKind: 5, RecommendType: 1 });
  if (ID !== TOP_NEWS_ID) return recommend({ CategoryID: ID, RecommendType: 4 });
  return getItems({
    body: { ...page, Conditions: { SortType: 1, Status: 2, CategoryID: ID, CategoryType, CategoryKind } },
  });
}

const requestMicroVideos = async (Offset: number) =>
  (await getRecommendItems({ body: { Offset, Limit: 5, CategoryKind: 2, RecommendType: 1, RecommendKind: 2 } })).List;

const requestLives = () => postLive({ body: { Offset: 1, Limit: 5, Conditions: { Aes: 1, Status: 2, Recommend: 1 } } });
const requestPageant = () => getCorissa({ body: { Limit: 10, Offset: 0 } });
const requestAdvert = () => getADInfo({ query: { HomeOpen: 1, Limit: 1, Offset: 0 }, showError: false });

/** Milliseconds to wait for adverts and blocks once the news have arrived. */
const EXTRAS_TIMEOUT = 2500;

/** Loads a page's adverts and blocks. Those that fail, or arrive much later than its `news`, are left out. */
async function requestExtras(channel: NewsCategory, page: number, isTop: boolean, news: Promise<unknown>) {
  if (kindOf(channel) !== 'mixed') return { hasFollowStrip: isTop && kindOf(channel) === 'followed' };
  const unlessLate = <Answer>(request: Promise<Answer>) =>
    Promise.race([request.catch(reportError), news.then(() => pause(EXTRAS_TIMEOUT))]);
  const { microVideoPage, hasAdvert } = extrasWanted(page, isTop);
  const [microVideos, lives, pageant, adverts] = await Promise.all([
    microVideoPage ? unlessLate(requestMicroVideos(microVideoPage)) : undefined,
    isTop ? unlessLate(requestLives()) : undefined,
    isTop ? unlessLate(requestPageant()) : undefined,
    hasAdvert ? unlessLate(requestAdvert()) : undefined,
  ]);
  return { microVideos, lives: lives?.LiveRoomList, contestants: pageant?.Data, advert: adverts?.Data?.[0] };
}

/** Loads a page of the feed together with its adverts and blocks, so that nothing moves after it appears. */
export async function requestPage(channel: NewsCategory, page: number, isTop: boolean) {
  const news = requestNews(channel, { Offset: page, Limit: PAGE_SIZE });
  const [{ List = [] }, extras] = await Promise.all([news, requestExtras(channel, page, isTop, news)]);
  const entries = mixPage(List, extras);
  if (page === 1) keepFirstPage({ ID: channel.ID, list: entries });
  // A page that adverts and blocks have filled up counts as full.
  return { entries, isEnd: Math.max(entries.length, sentLength(List)) < PAGE_SIZE };
}
