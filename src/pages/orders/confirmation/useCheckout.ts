import { useRef, useState } from 'react';
import { Toast } from '#/components';
import { getChannel, loadOrder, orderKey, orderPayment, payAlone, wasPaid } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { OrderCalls, Receiver } from '#/net/contract/orders';
import { getUserOrderList, submitOrder } from '#/net/endpoints/orders';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { currentLogin } from '#/net/session';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { settleAll } from '#/platform/reportError';
import { type Deed, doWithout, sendOnce, stateOfDeed } from '#/store/deeds';
import type { PaymentWay } from '#/utils/paymentWays';
import { cancelOrder, payOrders } from '../order/actions';
import { ORDER_TABS, stateOf } from '../order/states';

type Order = OrderCalls['POST /c/orders/self']['body'];

interface CheckoutOptions {
  /** `false` if the shop no longer sells the products, so that only an order that exists can be paid. */
  isSold?: boolean;
  /** Whether the buyer wants to use a red packet. */
  isDeducting?: boolean;
  onOrdered?: () => void;
  /** Called when the shop has refused the order, because the data on the screen may be outdated. */
  onFailed?: () => void;
}

export const NOT_SOLD = '商品已下架';

const loadNewestId = async () =>
  (await getUserOrderList({ query: { pageNo: 1, pageSize: 1, state: 0 }, showError: false }))[0]?.id ?? 0;

/** The creation of an order. Only a higher newest ID shows a success: after a deletion it is lower. */
const orderDeed = (order: Order, newestId: number): Deed<boolean, Order, number> => ({
  key: 'place an order',
  about: order,
  before: newestId,
  isFree: true,
  read: async (_, newestBefore) => (await loadNewestId()) > newestBefore,
});

/**
 * A payment, which buyers must not make twice, even after restarting the app. Its key holds only the products, since a
 * buyer who comes back may choose another note, quantity or red packet, and is then told about the earlier payment.
 */
const paymentDeed = (order: Order, ids: number[] = []): Deed<unknown, Order, number[]> => ({
  key: `purchase:${order.skus.map(({ id }) => id).sort()}`,
  name: '支付',
  about: order,
  before: ids,
  async read(_, placedIds) {
    async function findPayment(id: number) {
      // Paid in the list of orders, so the buyer knows about it.
      if ((await stateOfDeed(orderKey(id))) === 'done') return undefined;
      return orderPayment(id).read(undefined, null);
    }
    return (await Promise.all(placedIds.map(findPayment))).find(Boolean);
  },
});

/** An order that was placed but not paid. The shop may have split it into several. */
interface Unpaid {
  content: string;
  isPayable: boolean;
  /** The total on the screen when the order was placed. The shop may charge less, for example after a discount. */
  total: number;
  /** Checked for payments and cancelled before each try at a new order, as an earlier cancellation may have failed. */
  ids: number[];
}

/**
 * The buyer's choices as text, to notice a change. It holds the address itself, not its ID, since a correction does not
 * reach an order that exists. It lacks the amount of a red packet, which changes with the price.
 */
function contentOf({ skus, note }: Order, receiver: Receiver, isDeducting: boolean) {
  const goods = skus.map(({ id, num }) => ({ id, num }));
  const { name, phonenum, regionId, address, idCard } = receiver;
  return JSON.stringify({ goods, isDeducting, note, name, phonenum, regionId, address, idCard });
}

/** `none`: the unpaid order could not be loaded, and the user has been told. */
type NextStep = 'pay the unpaid order' | 'place an order' | 'none';

/** An unpaid order is paid if its content is still the same and a new one would not be cheaper. */
async function chooseNextStep(unpaid: Unpaid | undefined, content: string, total: number): Promise<NextStep> {
  if (!unpaid?.isPayable || unpaid.content !== content) return 'place an order';
  const done = await Toast.showLoadingWhile(() =>
    attempt(() => Promise.all(unpaid.ids.map(loadOrder)), '暫時無法確認訂單狀態，請稍後再試'),
  );
  if (!done) return 'none';
  if (done.answer.some((order) => !order || stateOf(order.status) === 'closed')) return 'place an order';
  const charged = done.answer.reduce((cents, order) => cents + (order?.moneyTotal ?? 0), 0);
  // The screen's total can contain fractions of a cent, which the shop rounds.
  if (Math.abs(charged - total) < 1) return 'pay the unpaid order';
  // The price has fallen. If the shop has given a discount, a new order gets it as well, and so is cheaper still.
  if (total < unpaid.total) return 'place an order';
  // The unpaid order is cheaper if the shop has given a discount, or if a sale has ended since.
  return charged < total ? 'pay the unpaid order' : 'place an order';
}

/** Creates an order and pays for it. After a cancelled payment, `notice` tells what has become of the order. */
export function useCheckout({ isSold = true, isDeducting = false, onOrdered, onFailed }: CheckoutOptions = {}) {
  const navigation = useStackNavigation();
  const [notice, setNotice] = useState<string>();
  /** Paid later, or cancelled before another order is placed, since both would reserve stock and red packets. */
  const unpaid = useRef<Unpaid>(undefined);

  const showOrders = (initialPage = 0) => navigation.replace('userOrder', { initialPage, isCheckedOut: true });

  async function placeOrder(order: Order, replaced: number[]) {
    async function request() {
      const login = currentLogin();
      await settleAll(replaced.map(cancelOrder));
      login.expectCurrent();
      const { ids = [] } = await submitOrder({ body: order, showError: false });
      if (!ids.length) throw new Error('The service sent no order');
      return ids;
    }
    try {
      const outcome = await Toast.showLoadingWhile(async () => {
        // If the list fails, no ID counts as new. So after a lost answer, the order is just placed again.
        const newestId = (await loadNewestId().catch(doWithout)) ?? Number.MAX_SAFE_INTEGER;
        return sendOnce(orderDeed(order, newestId), request);
      });
      onOrdered?.();
      if ('answer' in outcome) return outcome.answer;
      showOrders(ORDER_TABS.indexOf('待付款'));
      Toast.showWarn('訂單可能已提交，請先查看待付款訂單');
    } catch (failure) {
      tellFailure(failure, '提交訂單失敗，請稍後再試');
      if (isRefusal(failure)) onFailed?.();
    }
    return undefined;
  }

  /** Returns the IDs of the orders to pay, old or new; undefined if the user has been told why there are none. */
  async function findOrPlaceOrders(order: Order, content: string, total: number) {
    const former = unpaid.current;
    const formerIds = former?.ids ?? [];
    const step = await chooseNextStep(former, content, total);
    if (step === 'none') return undefined;
    if (step === 'pay the unpaid order') return formerIds;
    if (!isSold) return void Toast.showWarn(NOT_SOLD);
    // An order that has been paid after all must be neither cancelled nor placed again.
    // The earlier `paymentDeed` was stored with its IDs.
    const isPaid = await wasPaid([...formerIds.map(orderPayment), paymentDeed(order)]);
    if (isPaid === undefined) return undefined;
    if (isPaid) {
      showOrders();
      return void Toast.showSuccess('上次的支付已到賬');
    }
    // `placeOrder` cancels the unpaid order first, so it must not be paid later, even if the new one is refused.
    if (former) former.isPayable = false;
    setNotice(undefined);
    const ids = await placeOrder(order, formerIds);
    if (ids) unpaid.current = { content, isPayable: true, total, ids };
    return ids;
  }

  async function checkOut(way: PaymentWay, receiver: Receiver, goods: Omit<Order, 'receiverId'>, total: number) {
    dismissKeyboard();
    if (!(await getChannel(way))) return;
    const order = { ...goods, receiverId: receiver.id };
    const ids = await payAlone(() => findOrPlaceOrders(order, contentOf(order, receiver, isDeducting), total));
    if (!ids) return;
    const { status, reason } = await payOrders(way, ids, showOrders, paymentDeed(order, ids));
    if (status === 'unknown') showOrders();
    if (status !== 'cancelled' && status !== 'refused') return;
    // If the shop refuses the payment, for example because the order has expired, the next press places a new order.
    const isRefused = isRefusal(reason);
    if (isRefused && unpaid.current) unpaid.current.isPayable = false;
    setNotice(isRefused ? undefined : '訂單已保留，可在待付款中支付');
  }
  return { checkOut, notice: isSold ? notice : NOT_SOLD };
}
