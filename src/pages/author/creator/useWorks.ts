import type { ItemConditions } from '#/net/contract/items';
import { getItems } from '#/net/endpoints/items';
import { useUserInfo } from '#/store/selectors';
import { useInfinityList } from '#/loading';
import type { CreatorTab } from './tabs';

const PUBLISHED = 2;
const PAGE_SIZE = 12;

/** Authors also see those of their articles that are under review. */
const conditionsOf = (id: number, { shows, category }: CreatorTab, isMe: boolean): ItemConditions => ({
  SortType: 1,
  UserIDs: [id],
  ...category,
  ...((shows !== 'articles' || !isMe) && { Status: PUBLISHED }),
});

/** The works of one tab. Those of tabs that were open before stay. */
export function useWorks(id: number, tab: CreatorTab, isMe: boolean) {
  const myID = useUserInfo().ID;
  const Conditions = conditionsOf(id, tab, isMe);
  const works = useInfinityList(
    async ({ query }) => (await getItems({ body: { Offset: query.pageNo, Limit: query.pageSize, Conditions } })).List,
    { key: [Conditions, myID], pageSize: PAGE_SIZE, keyOf: ({ ID }) => ID, keepsEarlier: true },
  );
  /** With it the player of micro videos loads all that is on show, and goes on from there. */
  const request = { Offset: Math.max(Math.ceil(works.rows.length / PAGE_SIZE), 1), Limit: PAGE_SIZE, Conditions };
  return { ...works, request };
}

export type Works = ReturnType<typeof useWorks>;
