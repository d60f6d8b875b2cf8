import type { LiveProductShelf } from '#/net/contract/liveRooms';

/** The products of a shelf's page. A row whose product has left the mall shows nothing, but still fills its page. */
export const shelfPage = ({ data = [] }: Partial<Pick<LiveProductShelf, 'data'>>) => ({
  rows: data.flatMap(({ Sitem }) => Sitem ?? []),
  sent: data,
});
