import type { MainPage } from '#/net/contract/call';
import type { ItemConditions } from '#/net/contract/items';
import { getItems, type getItemsLockOrder, getRecommendItems } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { getAppointAttrData } from './feedItem';
import { feedPage } from './pager/useFeedList';

export async function getRecommendedVideos(page: MainPage & { VideoView?: number }) {
  const body = { ...page, CategoryKind: 2, RecommendType: 1, RecommendKind: 2 };
  const answer = expectSuccess(await getRecommendItems({ body }));
  return feedPage(answer.List, getAppointAttrData, page.Offset, answer);
}

/** Loads a page of short videos that match a filter. */
export async function getListedVideos(
  body: MainPage & { Conditions: ItemConditions },
  request: typeof getItems | typeof getItemsLockOrder = getItems,
) {
  const answer = expectSuccess(await request({ body }));
  return feedPage(answer.List, getAppointAttrData, body.Offset, answer);
}
