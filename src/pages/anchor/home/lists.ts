import { LIVE_STATUS, shelfPage } from '#/features/liveRoom';
import { getLive, getLivePlayer, getShopProduct } from '#/net/endpoints/live';
import { useInfinityList } from '#/loading';

const SHOWN_STATES: number[] = [LIVE_STATUS.notice, LIVE_STATUS.living, LIVE_STATUS.replay];

/** The products that an anchor has on sale; `userId` defaults to the signed-in user. */
export const useAnchorProducts = (userId: number | undefined) =>
  useInfinityList(async ({ query }) => shelfPage(await getShopProduct({ query: { ...query, isSale: 1, userId } })), {
    key: userId,
    keyOf: ({ id }) => id,
  });

/** An anchor's notices, running lives and replays; `userId` defaults to the signed-in user. */
export const useAnchorLives = (userId: number | undefined) =>
  useInfinityList(
    async ({ query }) => {
      const { data = [] } = await (userId === undefined
        ? getLive({ query })
        : getLivePlayer({ query: { ...query, userId } }));
      return { rows: data.filter(({ status }) => SHOWN_STATES.includes(status)), sent: data };
    },
    { key: userId, keyOf: ({ id }) => id },
  );
