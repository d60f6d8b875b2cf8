import { orderKey } from '#/features/payment';
import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';
import { reportError } from '#/platform/reportError';
import { stateOfDeed } from '#/store/deeds';
import { parseObj } from '#/utils/text/json';
import parcel from './parcel.svg';
import recharge from './recharge.svg';
import { PAID, stateOf, TOP_UP } from './states';

/** The products of an order. For top-ups the service may send a single record, which `flat` accepts, too. */
export const linesOf = ({ Skus }: SelfOrder): SelfOrderSku[] => [Skus ?? []].flat();

/** Amounts are in cents, except `returnMyPollen`, which is in reward coins. */
interface OrderExtra {
  /** The order's number in an outside shop. */
  orderId?: number | string;
  totalDeduction?: number;
  returnTotalDeduction?: number;
  returnMyPollen?: number;
}

export const extraOf = ({ extra }: SelfOrder): OrderExtra => parseObj(extra);

/** The picture that represents an order in lists. */
export const pictureOf = (order: SelfOrder) => linesOf(order)[0]?.image || (order.kind === TOP_UP ? recharge : parcel);

/** Marks an order as paid if its payment was confirmed, even if the shop has not registered the payment yet. */
export async function withPayment(order: SelfOrder) {
  if (stateOf(order.status) !== 'unpaid') return order;
  const payment = await stateOfDeed(orderKey(order.id)).catch(reportError);
  return payment === 'done' ? { ...order, status: PAID } : order;
}
