import { sharePending } from '#/loading';
import type { RegionNode } from '#/net/contract/orders';
import { listAllRegions } from '#/store/slices/orderReducer';
import { type RootState, store } from '#/store/store';

const shareLoading = sharePending<readonly RegionNode[]>();

export const selectProvinces = ({ orderReducer }: RootState) => orderReducer.regions?.Children;

export const storedProvinces = (): readonly RegionNode[] => selectProvinces(store.getState()) ?? [];

/** The shop's regions by province, loaded now unless the app's start has loaded them already. */
export async function loadProvinces() {
  const stored = storedProvinces();
  if (stored.length) return stored;
  return shareLoading('provinces', async () => (await store.dispatch(listAllRegions())).value.Children);
}
