import { useInfinityList } from '#/loading';
import type { ItemConditions } from '#/net/contract/items';
import { getItems } from '#/net/endpoints/items';
import { useUserInfo } from '#/store/selectors';
import type { CreatorTab } from './tabs';

const PUBLISHED = 2;
const PAGE_SIZE = 12;

/** Creators also see their own articles that are still under review. */
const conditionsOf = (id: number, { shows, category }: CreatorTab, isMe: boolean): ItemConditions => ({
  SortType: 1,
  UserIDs: [id],
  ...category,
  ...((shows !== 'articles' || !isMe) && { Status: PUBLISHED }),
});

/** The works of one tab, with the user's own likes (`myID`). Tabs that were opened before keep their rows. */
export function useWorks(id: number, tab: CreatorTab, isMe: boolean) {
  const myID = useUserInfo().ID;
  const Conditions = conditionsOf(id, tab, isMe);
  const works = useInfinityList(
    async ({ query }) => (await getItems({ body: { Offset: query.pageNo, Limit: query.pageSize, Conditions } })).List,
    { key: [Conditions, myID], pageSize: PAGE_SIZE, keyOf: ({ ID }) => ID, keepsEarlier: true },
  );
  /** The request with which the short video player reloads the visible videos and continues after them. */
  const request = { Offset: Math.max(Math.ceil(works.rows.length / PAGE_SIZE), 1), Limit: PAGE_SIZE, Conditions };
  return { ...works, request };
}

export type Works = ReturnType<typeof useWorks>;
