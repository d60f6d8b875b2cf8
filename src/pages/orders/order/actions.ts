import { Alert, Toast } from '#/components';
import { askShopWay, handlePayProduct, whileBooked } from '#/features/payment';
import { attempt } from '#/net/attempt';
import { cancelSelfOrder, confirmSelfOrder, deleteSelfOrder } from '#/net/endpoints/orders';
import { BOOKING_TIME, type Deed } from '#/store/deeds';
import { emitEvent } from '#/utils/appEvents';
import type { PaymentWay } from '#/utils/paymentWays';
import { CANCELLED, PAID, RECEIVED } from './states';

export const cancelOrder = (id: number) => cancelSelfOrder({ body: { id, reason: '用戶取消訂單' }, showError: false });

interface Change {
  question: string;
  progress: string;
  request: (id: number) => Promise<unknown>;
  /** The order's status after the change; none after it was deleted. */
  status?: number;
  success?: string;
  failure: string;
}

const CHANGES: Record<'cancel' | 'delete' | 'confirm', Change> = {
  cancel: {
    question: '確認取消訂單？',
    progress: '正在取消訂單...',
    request: cancelOrder,
    status: CANCELLED,
    success: '取消訂單成功',
    failure: '未能確認訂單是否已取消',
  },
  delete: {
    question: '確認刪除訂單？',
    progress: '正在刪除訂單...',
    request: (id) => deleteSelfOrder({ body: { id }, showError: false }),
    success: '刪除成功',
    failure: '未能確認訂單是否已刪除',
  },
  confirm: {
    question: '確認收貨？',
    progress: '正在確認收貨...',
    request: (id) => confirmSelfOrder({ body: { id }, showError: false }),
    status: RECEIVED,
    failure: '未能確認是否已收貨',
  },
};

/** Asks for confirmation, then cancels, deletes or confirms receipt of an order. */
export function askToChange(
  kind: keyof typeof CHANGES,
  id: number,
  { progress = CHANGES[kind].progress, onDone }: { progress?: string; onDone?: () => void } = {},
) {
  const { question, request, status, success, failure } = CHANGES[kind];
  async function change() {
    const done = await Toast.showLoadingWhile(() => attempt(() => request(id), failure), progress);
    // After a failure, too: only the answer may have been lost, or the order was changed on another device.
    emitEvent('ORDERS_CHANGED', done ? { id, status } : {});
    if (!done) return;
    if (success) Toast.showSuccess(success);
    onDone?.();
  }
  Alert.alert('提示', question, [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress: () => void change() },
  ]);
}

/** Pays for the orders of a `purchase`. `onPaid` is called once the shop should know the payment, even a late one. */
export async function payOrders(way: PaymentWay, orderIds: number[], onPaid?: () => void, purchase?: Deed) {
  const showAsPaid = () => orderIds.forEach((id) => emitEvent('ORDERS_CHANGED', { id, status: PAID }));
  const reloadOrders = () => emitEvent('ORDERS_CHANGED', {});
  function onLate() {
    showAsPaid();
    onPaid?.();
  }
  const outcome = await handlePayProduct(way, { orderIds }, { once: purchase, onLate });
  if (outcome.status === 'paid') showAsPaid();
  // The order may have expired, or been paid on another device.
  else reloadOrders();
  // The shop may register the payment later, even one that the payment app reports as cancelled.
  if (outcome.status !== 'refused') setTimeout(reloadOrders, BOOKING_TIME);
  if (outcome.status === 'paid' && (await whileBooked(BOOKING_TIME, onPaid)))
    Toast.showSuccess(outcome.earlier ?? '支付成功');
  return outcome;
}

export async function payOrder(id: number) {
  const way = await askShopWay();
  if (way) await payOrders(way, [id]);
}
