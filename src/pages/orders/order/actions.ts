import { Alert, Toast } from '#/components';
import { askShopWay, handlePayProduct, whileBooked } from '#/features/payment';
import { attempt } from '#/net/attempt';
import { cancelSelfOrder, confirmSelfOrder, deleteSelfOrder } from '#/net/endpoints/orders';
import type { Deed } from '#/store/deeds';
import { emitEvent } from '#/utils/appEvents';
import type { PaymentWay } from '#/utils/constants';

export const cancelOrder = (id: number) => cancelSelfOrder({ body: { id, reason: '用戶取消訂單' }, showError: false });

interface Change {
  question: string;
  progress: string;
  request: (id: number) => Promise<unknown>;
  success?: string;
  failure: string;
}

const CHANGES: Record<'cancel' | 'delete' | 'confirm', Change> = {
  cancel: {
    question: '確認取消訂單？',
    progress: '正在取消訂單...',
    request: cancelOrder,
    success: '取消訂單成功',
    failure: '取消訂單失敗，請稍後再試',
  },
  delete: {
    question: '確認刪除訂單？',
    progress: '正在刪除訂單...',
    request: (id) => deleteSelfOrder({ body: { id }, showError: false }),
    success: '刪除成功',
    failure: '刪除訂單失敗，請稍後再試',
  },
  confirm: {
    question: '確認收貨？',
    progress: '正在確認收貨...',
    request: (id) => confirmSelfOrder({ body: { id }, showError: false }),
    failure: '確認收貨失敗，請稍後再試',
  },
};

interface AfterChange {
  progress?: string;
  onDone?: () => void;
  onFailure?: () => void;
}

/** Asks for confirmation, then cancels, deletes or confirms receipt of an order. */
export function askToChange(kind: keyof typeof CHANGES, id: number, { onDone, onFailure, ...after }: AfterChange = {}) {
  const { question, request, success, failure, progress } = { ...CHANGES[kind], ...after };
  async function change() {
    const done = await Toast.showLoadingWhile(() => attempt(() => request(id), failure), progress);
    if (!done) return onFailure?.();
    if (success) Toast.showSuccess(success);
    emitEvent('ORDERS_CHANGED');
    onDone?.();
  }
  Alert.alert('提示', question, [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress: () => void change() },
  ]);
}

/** Milliseconds until the shop has registered a payment. Until then, its orders could be paid again. */
const BOOKING_TIME = 3000;

/** Pays for orders. `onPaid` is called once the shop has registered the payment. */
export async function payOrders(way: PaymentWay, orderIds: number[], onPaid?: () => void, once?: Deed) {
  const outcome = await handlePayProduct(way, { orderIds }, { once });
  if (outcome.status === 'paid' && (await whileBooked(BOOKING_TIME, onPaid)))
    Toast.showSuccess(outcome.earlier ?? '支付成功');
  return outcome;
}

/** Asks for a payment method and pays for an order. */
export async function payOrder(id: number) {
  const way = await askShopWay();
  if (way) await payOrders(way, [id]);
}
