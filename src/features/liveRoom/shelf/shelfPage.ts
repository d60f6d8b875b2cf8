import type { LiveProductShelf } from '#/net/contract/liveRooms';

/** One page of a live's products. Rows whose product is gone are dropped, but count for the length of the page. */
export const shelfPage = ({ data = [] }: Partial<Pick<LiveProductShelf, 'data'>>) => ({
  rows: data.flatMap(({ Sitem }) => Sitem ?? []),
  sent: data,
});
