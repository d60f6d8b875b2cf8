import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';
import { parseObj } from '#/utils/text/json';
import parcel from './parcel.svg';
import recharge from './recharge.svg';
import { TOP_UP } from './states';

/** An order's lines. For a top-up the service may send a single record in place of the list. */
export const linesOf = ({ Skus }: SelfOrder): SelfOrderSku[] => [Skus ?? []].flat();

/** Cents, but `returnMyPollen` in reward coins. */
interface OrderExtra {
  /** The number that an outside shop gave the order. */
  orderId?: number | string;
  totalDeduction?: number;
  returnTotalDeduction?: number;
  returnMyPollen?: number;
}

export const extraOf = ({ extra }: SelfOrder): OrderExtra => parseObj(extra);

/** The picture of an order in lists. */
export const pictureOf = (order: SelfOrder) => linesOf(order)[0]?.image || (order.kind === TOP_UP ? recharge : parcel);
