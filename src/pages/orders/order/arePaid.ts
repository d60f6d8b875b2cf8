import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import { getOrderDetail } from '#/net/endpoints/orders';
import { isRefusal } from '#/net/RequestError';

async function isPaid(id: number) {
  try {
    const { data } = await getOrderDetail({ params: { id }, showError: false });
    return !!data?.payAt;
  } catch (failure) {
    // The order no longer exists.
    if (isRefusal(failure)) return false;
    throw failure;
  }
}

/** Whether any of the orders has been paid; undefined if that cannot be found out now. */
export async function arePaid(ids: number[]) {
  const request = () => Promise.all(ids.map(isPaid));
  const done = await Toast.showLoadingWhile(() => attempt(request, '暫時無法確認訂單狀態，請稍後再試'));
  return done?.answer.includes(true);
}
