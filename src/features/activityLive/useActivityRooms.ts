import { useInfinityList } from '#/loading';
import type { LiveConditions } from '#/net/contract/live';
import { postLive } from '#/net/endpoints/items';

const ON_AIR = 2;

/** The main service's live rooms that are currently live. */
export function useActivityRooms({ Aes }: Pick<LiveConditions, 'Aes'> = {}) {
  return useInfinityList(
    async ({ query: { pageNo, pageSize } }) =>
      (await postLive({ body: { Offset: pageNo, Limit: pageSize, Conditions: { Aes, Status: ON_AIR } } })).LiveRoomList,
    { keyOf: ({ ID }) => ID },
  );
}
