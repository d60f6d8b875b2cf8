import { Toast } from '#/components';
import type { ShopShelfChange } from '#/net/contract/liveRooms';
import { postShopProduct } from '#/net/endpoints/live';
import { ignoreError } from '#/platform/ignoreError';

/** Changes the anchor's shelf behind the loading toast. A refusal is told by the client. */
export async function changeShelf(body: ShopShelfChange, successText: string, onChanged: () => void) {
  const loading = Toast.showLoading();
  try {
    await postShopProduct({ body });
  } catch (error) {
    loading.destroy();
    return ignoreError(error);
  }
  Toast.showSuccess(successText);
  onChanged();
}
