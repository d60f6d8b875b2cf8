import { articlePicture } from '#/features/contentCards';
import type { ContentItem } from '#/net/contract/items';
import type { NewLive } from '#/net/contract/liveRooms';
import { createItems } from '#/net/endpoints/creator';
import { getItemByID, getItems } from '#/net/endpoints/items';
import { createLive, getLive } from '#/net/endpoints/live';
import { expectSuccess } from '#/net/returnCodes';
import { type Deed, findEarlier, sendOnce, stateOfDeed } from '#/store/deeds';
import { store } from '#/store/store';
import { CLOCK_ERROR, nowInSeconds } from '#/utils/time/time';
import { FILE_ADDRESSES } from './draftFiles';

export type Item = Pick<ContentItem, 'Title' | 'CategoryID' | 'CategoryKind'> & Partial<ContentItem>;

/** What can be published: an item, or a notice that announces a live. */
type Work = Item | NewLive;

/** A draft of any kind, with all its fields: they are compared as a text. */
interface Draft {
  createTime: number;
}

const PUBLISHED = 2;

/** The keys of the drafts whose works the service has confirmed since the start of the app, by the works' IDs. */
const confirmed = new Map<number, string>();

/** Looks for a notice by title and cover. It must be on the first page, which lists the newest lives. */
async function findNotice({ theme, imageUrl, kind }: NewLive) {
  const { data } = (await getLive({ query: { pageNo: 1, pageSize: 10, kind }, showError: false })) ?? {};
  return data?.find((live) => live.theme === theme && live.imageUrl === imageUrl);
}

/** Looks for one of the user's newest items by title and picture, whose address is unique; without one, by contents. */
async function findItem(item: Item, since: number, key: string) {
  const { Title, CategoryID, CategoryKind, CategoryType, Content } = item;
  const UserIDs = [store.getState().omuReducer.userInfo.ID ?? 0];
  const Conditions = { SortType: 1, UserIDs, CategoryID, CategoryType, CategoryKind };
  const { List = [] } = await getItems({ body: { Offset: 1, Limit: 20, Conditions }, showError: false });
  const picture = articlePicture(item);
  const isOfOtherDraft = ({ ID }: ContentItem) => confirmed.has(ID) && confirmed.get(ID) !== key;
  for (const own of List) {
    const looksAlike = own.Title === Title && articlePicture(own) === picture;
    if (!looksAlike || own.PublishTime < since || isOfOtherDraft(own)) continue;
    if (picture) return own;
    // The list omits the contents.
    const { Item: whole } = await getItemByID({ body: { ID: own.ID }, showError: false });
    if (whole?.Content === Content) return own;
  }
  return undefined;
}

const keyOf = ({ createTime }: Draft) => `work:${createTime}`;

/** A draft as text, without the addresses of its files, which change when it is stored. */
const textOf = (draft: Draft) => JSON.stringify(draft).replace(FILE_ADDRESSES, '');

interface Beginning {
  /** The draft as it was sent. */
  draft: string;
  /** Time in epoch seconds. A work that was published earlier is another one. */
  since: number;
}

/** The publishing of a draft. `read` gets the work and `before` of the attempt in question, so asking needs no `work`. */
const publication = (draft: Draft, work?: Work): Deed<ContentItem | { id: number } | undefined, Work, Beginning> => ({
  key: keyOf(draft),
  name: '發布',
  about: work,
  isWork: true,
  isFinal: true,
  before: { draft: textOf(draft), since: nowInSeconds() - CLOCK_ERROR },
  read: (sent, { since }) => ('theme' in sent ? findNotice(sent) : findItem(sent, since, keyOf(draft))),
});

/** Publishes a draft's work, unless an earlier attempt has already done so. The answer may lack what was `created`. */
async function publishOnce<Answer>(draft: Draft, work: Work, send: () => Promise<Answer>) {
  const sent = await sendOnce(publication(draft, work), send);
  // After an earlier success, the proof is the work as the service lists it.
  return { created: 'answer' in sent ? sent.answer : (sent.earlier.proof as Answer) };
}

export const createNotice = (draft: Draft, body: NewLive) =>
  publishOnce(draft, body, async () => {
    const live = await createLive({ body, showError: false });
    if (!live?.id) throw new Error('The service sent no live');
    return live;
  });

export function createItem(draft: Draft, item: Item) {
  // Without the time, as a retry must be for the same work.
  const work = { ...item, CategoryType: 1, Status: PUBLISHED };
  return publishOnce(draft, work, async () => {
    const answer = await createItems({
      body: { ItemsList: [{ ...work, PublishTime: nowInSeconds() }] },
      showError: false,
    });
    const created = expectSuccess(answer).List?.[0];
    if (created) confirmed.set(created.ID, keyOf(draft));
    return created;
  });
}

/** Whether a draft with exactly this content was published by an attempt whose answer never arrived. */
export async function wasPublished(draft: Draft) {
  const state = await stateOfDeed(keyOf(draft));
  // Never sent, refused, or published without its NFT: other successes delete the draft.
  if (state !== 'begun' && state !== 'unknown') return false;
  const earlier = await findEarlier(publication(draft));
  return !!earlier?.isDone && earlier.before.draft === textOf(draft);
}
