import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';
import { parseObj } from '#/utils/text/json';
import parcel from './parcel.svg';
import recharge from './recharge.svg';
import { TOP_UP } from './states';

/** An order's lines. A top-up may come with its only one bare. */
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

/** What stands for an order where there is room for one picture only. */
export const pictureOf = (order: SelfOrder) => linesOf(order)[0]?.image || (order.kind === TOP_UP ? recharge : parcel);
