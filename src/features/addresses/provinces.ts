import { sharePending } from '#/loading';
import type { RegionNode } from '#/net/contract/orders';
import { listAllRegions } from '#/store/slices/orderReducer';
import { store } from '#/store/store';

const shareLoading = sharePending<readonly RegionNode[]>();

export const storedProvinces = (): readonly RegionNode[] => store.getState().orderReducer.regions?.Children ?? [];

/** The shop's regions by province, loaded now if loading them at the app's start has failed. */
export async function loadProvinces() {
  const stored = storedProvinces();
  if (stored.length) return stored;
  return shareLoading('provinces', async () => (await store.dispatch(listAllRegions())).value.Children);
}
