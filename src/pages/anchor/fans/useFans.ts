import { useShopUserId } from '#/features/account';
import { FOLLOWED, NOT_FOLLOWED } from '#/features/marks';
import { type PageRequest, useInfinityList } from '#/loading';
import type { ListedUser } from '#/net/contract/account';
import type { ShopFan } from '#/net/contract/liveRooms';
import { postGetFans } from '#/net/endpoints/account';
import { getLivePlayerFans } from '#/net/endpoints/live';

export type Fan = Pick<ListedUser, 'ID' | 'NickName' | 'Portrait'> & Partial<ListedUser>;

/** Only the shop service has a lower-case `id`. In the main service, fans without a status are followed by the user. */
const toFan = (row: ListedUser | ShopFan): Fan =>
  'id' in row
    ? {
        ID: row.id,
        NickName: row.name,
        Portrait: row.avatarUrl,
        AttentionStatus: row.isfollow ? FOLLOWED : NOT_FOLLOWED,
      }
    : { AttentionStatus: FOLLOWED, ...row };

const mainFans = async ({ pageNo, pageSize }: PageRequest['query']) =>
  (await postGetFans({ body: { Offset: pageNo, Limit: pageSize, Kind: 3 } })).FansList;

const shopFans = async (query: PageRequest['query'], followId: number) =>
  (await getLivePlayerFans({ query: { ...query, followId } })).data;

/** The user's fans, from the main service or the shop service. Either may wrongly list the user too. */
export function useFans(isMainList: boolean) {
  const ownId = useShopUserId();
  const fans = useInfinityList(
    async ({ query }) => {
      const sent = await (isMainList ? mainFans(query) : shopFans(query, ownId ?? 0));
      return { rows: sent?.map(toFan), sent };
    },
    { key: isMainList, enabled: isMainList || !!ownId, keyOf: ({ ID }) => ID },
  );
  return { ...fans.listProps, data: fans.rows.filter(({ ID }) => ID !== ownId) };
}
