import type { LiveProductShelf } from '#/net/contract/liveRooms';

/**
 * One page of a live's products. Rows whose product no longer exists are dropped, but still count for the length of the
 * page.
 */
export const shelfPage = ({ data = [] }: Partial<Pick<LiveProductShelf, 'data'>>) => ({
  rows: data.flatMap(({ Sitem }) => Sitem ?? []),
  sent: data,
});
