import { useRef } from 'react';
import { Toast } from '#/components';
import { getChannel } from '#/features/payment';
import { attempt } from '#/net/attempt';
import type { OrderCalls } from '#/net/contract/orders';
import { getUserOrderList, submitOrder } from '#/net/endpoints/orders';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { currentLogin } from '#/net/session';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { settleAll } from '#/platform/reportError';
import type { PaymentWay } from '#/utils/constants';
import { useStackNavigation } from '#/navigation';
import { cancelOrder, payOrders } from '../order/actions';
import { arePaid } from '../order/arePaid';

type Order = OrderCalls['POST /c/orders/self']['body'];

interface CheckoutOptions {
  onOrdered?: () => void;
  /** Called when the shop has refused the order, because the data on the screen may be outdated. */
  onFailed?: () => void;
}

const LOST_ANSWER = '未能確認訂單是否已提交，請先到「我的訂單」查看';

/** Resolves with no IDs when the shop has refused the order, and with undefined when its answer was lost. */
async function create(order: Order, replaced: number[]) {
  async function request() {
    const login = currentLogin();
    await settleAll(replaced.map(cancelOrder));
    login.expectCurrent();
    const { ids = [] } = await submitOrder({ body: order, showError: false });
    if (!ids.length) throw new Error('The service sent no order');
    return ids;
  }
  try {
    return await Toast.showLoadingWhile(request);
  } catch (failure) {
    tellFailure(failure, LOST_ANSWER);
    return isRefusal(failure) ? [] : undefined;
  }
}

/** Index of the tab for unpaid orders, and the service's code for their state. */
const UNPAID = 1;

/** Whether the user has unpaid orders; undefined if that cannot be found out now. */
async function hasUnpaidOrders() {
  const request = () => getUserOrderList({ query: { pageNo: 1, pageSize: 1, state: UNPAID }, showError: false });
  const done = await Toast.showLoadingWhile(() => attempt(request, LOST_ANSWER));
  return done && done.answer.length > 0;
}

/** Creates an order, pays for it and opens the list of orders. After a cancelled payment, the buyer can try again. */
export function useCheckout({ onOrdered, onFailed }: CheckoutOptions = {}) {
  const navigation = useStackNavigation();
  /**
   * The unpaid order. It is paid later or, once the buyer has changed something, cancelled: a second one would reserve
   * stock and red packets twice.
   */
  const unpaid = useRef<{ content: string; ids: number[] }>(undefined);
  /** Whether the answer to the last order was lost, so that the shop may have created it. */
  const isLost = useRef(false);

  async function orderOnce(order: Order) {
    const content = JSON.stringify(order);
    if (unpaid.current?.content === content) return unpaid.current.ids;
    const ids = await create(order, unpaid.current?.ids ?? []);
    isLost.current = !ids;
    if (!ids?.length) return void onFailed?.();
    unpaid.current = { content, ids };
    onOrdered?.();
    return ids;
  }

  const showOrders = () => navigation.replace('userOrder');
  function showPaid() {
    showOrders();
    Toast.showSuccess('支付成功');
  }

  function showUnpaid() {
    navigation.replace('userOrder', { initialPage: UNPAID });
    Toast.showWarn('訂單可能已提交，請先查看待付款訂單');
  }

  return async (way: PaymentWay, order: Order) => {
    dismissKeyboard();
    if (!(await getChannel(way))) return;
    // Payment apps can report a payment as cancelled although it went through.
    const wasPaid = unpaid.current ? await arePaid(unpaid.current.ids) : false;
    if (wasPaid) return showPaid();
    if (wasPaid === undefined) return;
    const mayExist = isLost.current ? await hasUnpaidOrders() : false;
    if (mayExist) return showUnpaid();
    if (mayExist === undefined) return;
    const orderIds = await orderOnce(order);
    if (!orderIds) return;
    const outcome = await payOrders(way, orderIds, showOrders);
    if (outcome.status === 'unknown') showOrders();
    // A refused order can no longer be paid, for example because it has expired. The next press replaces it.
    if (outcome.status === 'refused' && isRefusal(outcome.reason)) unpaid.current = { content: '', ids: orderIds };
  };
}
