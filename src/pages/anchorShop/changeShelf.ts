import { noteShift, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { ShopShelfChange } from '#/net/contract/liveRooms';
import { postShopProduct } from '#/net/endpoints/live';

/** Changes the anchor's shelf behind the loading toast. */
export async function changeShelf(body: ShopShelfChange, successText: string, onChanged: () => void) {
  noteShift();
  const loading = Toast.showLoading();
  const done = await attempt(() => postShopProduct({ body }), '操作失敗，請稍後再試');
  loading.destroy();
  if (!done) return;
  Toast.showSuccess(successText);
  onChanged();
}
