import { articlePicture } from '#/features/contentCards';
import type { ContentItem } from '#/net/contract/items';
import type { NewLive } from '#/net/contract/liveRooms';
import { createItems } from '#/net/endpoints/creator';
import { getItemByID, getItems } from '#/net/endpoints/items';
import { createLive, getLive } from '#/net/endpoints/live';
import { type Deed, findEarlier, sendOnce, stateOfDeed } from '#/store/deeds';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { nowInSeconds } from '#/utils/time/time';

export type Item = Pick<ContentItem, 'Title' | 'CategoryID' | 'CategoryKind'> & Partial<ContentItem>;

/** What can be published: an item, or a notice that announces a live. */
type Work = Item | NewLive;

const PUBLISHED = 2;
/** The maximum difference between the clocks of the phone and the service, in seconds. */
const CLOCK_ERROR = 600;

/** Keys of the works that the service has confirmed, by their IDs. */
const confirmed = new Map<number, string>();

/** Looks for a notice by title and cover. It must be on the first page, which lists the newest lives. */
async function findNotice({ theme, imageUrl, kind }: NewLive) {
  const { data = [] } = await getLive({ query: { pageNo: 1, pageSize: 10, kind }, showError: false });
  return data.find((live) => live.theme === theme && live.imageUrl === imageUrl);
}

/** Every upload has a unique address, so a work is known by its picture, or else by its contents. */
async function findItem(item: Item, key: string) {
  const { Title, CategoryID, CategoryKind, CategoryType, PublishTime = 0, Content } = item;
  const UserIDs = [store.getState().omuReducer.userInfo.ID ?? 0];
  const Conditions = { SortType: 1, UserIDs, CategoryID, CategoryType, CategoryKind };
  const { List = [] } = await getItems({ body: { Offset: 1, Limit: 20, Conditions }, showError: false });
  for (const own of List) {
    const isOther = (confirmed.get(own.ID) ?? key) !== key || own.PublishTime < PublishTime - CLOCK_ERROR;
    if (isOther || own.Title !== Title || articlePicture(own) !== articlePicture(item)) continue;
    if (articlePicture(item)) return own;
    const { Item } = await getItemByID({ body: { ID: own.ID }, showError: false });
    if (Item?.Content === Content) return own;
  }
  return undefined;
}

const keyOf = (createTime: number) => `work:${createTime}`;

const publication = (createTime: number, about?: Work): Deed<ContentItem | { id: number } | undefined, Work> => ({
  key: keyOf(createTime),
  about,
  isFinal: true,
  before: null,
  read: (work) => ('theme' in work ? findNotice(work) : findItem(work, keyOf(createTime))),
});

const contentsOf = (work: Work) => JSON.stringify({ ...work, PublishTime: 0 });

/**
 * Sends a work exactly once; `createTime` identifies its draft. Returns undefined if an earlier version turns out to be
 * published, which the user is told; the next attempt publishes the new one as well.
 */
async function publishOnce<Answer>(createTime: number, work: Work, send: () => Promise<Answer>) {
  const sent = await sendOnce(publication(createTime, work), send);
  if ('answer' in sent) return { created: sent.answer };
  const { about, proof, forget } = sent.earlier;
  if (contentsOf(about) === contentsOf(work)) return { created: proof as Answer };
  await forget();
  notices.alert('提示', '上次的內容已經發布。如要另外發布修改後的內容，請再按一次', [{ text: '知道了' }]);
  return undefined;
}

export const createNotice = (createTime: number, body: NewLive) =>
  publishOnce(createTime, body, () => createLive({ body, showError: false }));

export function createItem(createTime: number, item: Item) {
  const work = { ...item, CategoryType: 1, Status: PUBLISHED, PublishTime: nowInSeconds() };
  return publishOnce(createTime, work, async () => {
    const created = (await createItems({ body: { ItemsList: [work] }, showError: false })).List?.[0];
    if (created) confirmed.set(created.ID, keyOf(createTime));
    return created;
  });
}

/** Whether a draft's work has been published, although the app may have ended before the answer arrived. */
export async function wasPublished({ createTime }: { createTime: number }) {
  const state = await stateOfDeed(keyOf(createTime));
  // After an attempt that has ended, the user may have gone on writing, for example because creating the NFT failed.
  if (state !== 'begun') return false;
  return !!(await findEarlier(publication(createTime)))?.isDone;
}
