import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import { getOrderDetail } from '#/net/endpoints/orders';
import { RequestError } from '#/net/RequestError';

async function isPaid(id: number) {
  try {
    const { data } = await getOrderDetail({ params: { id }, showError: false });
    if (!data) throw new Error('The service sent no order');
    return !!data.payAt;
  } catch (failure) {
    // The order no longer exists. Any other refusal says nothing about its payment.
    if (failure instanceof RequestError && failure.status === 404) return false;
    throw failure;
  }
}

/** Whether any of the orders has been paid; undefined if that cannot be found out now. */
export async function arePaid(ids: number[]) {
  const request = () => Promise.all(ids.map(isPaid));
  const done = await Toast.showLoadingWhile(() => attempt(request, '暫時無法確認訂單狀態，請稍後再試'));
  return done?.answer.includes(true);
}
