import type { Receiver } from '#/net/contract/orders';

/** `receiptRegion` lists the first two digits of the regions that a product is sent to, joined by commas. */
export const canDeliver = (receiptRegion: string | undefined, receiver: Receiver | undefined) =>
  !!receiver && !!receiptRegion && receiptRegion.split(',').includes(String(receiver.regionId).slice(0, 2));
