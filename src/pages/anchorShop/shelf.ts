import { useIsFocused } from '@react-navigation/native';
import { Toast } from '#/components';
import { shelfPage } from '#/features/liveRoom';
import { offerOf } from '#/features/products';
import { useRequest } from '#/loading';
import { attempt } from '#/net/attempt';
import type { ShopPage } from '#/net/contract/call';
import type { ShopShelfChange } from '#/net/contract/liveRooms';
import { getShopProduct, postShopProduct } from '#/net/endpoints/live';
import { asSuccess, withLookup } from '#/net/withLookup';

/** One page of the anchor's products: those on sale, or those taken off sale. */
export const getShelfPage = async (query: ShopPage & { isSale: 0 | 1 }) => shelfPage(await getShopProduct({ query }));

const useFirstPage = (filter: { isSale?: 0 | 1 }) =>
  useRequest(() => getShopProduct({ query: { pageNo: 1, pageSize: 10, ...filter } }), { enabled: useIsFocused() });

/** The anchor's numbers of products, reloaded whenever the screen is focused. */
export function useShelfSummary() {
  const whole = useFirstPage({});
  const onSale = useFirstPage({ isSale: 1 });
  const offSale = useFirstPage({ isSale: 0 });
  return {
    isEmpty: !!whole.value && !whole.value.data?.length,
    onSaleCount: onSale.value?.count,
    offSaleCount: offSale.value?.count,
    reload: () => [whole, onSale, offSale].forEach(({ reload }) => reload()),
  };
}

/** Whether the anchor's shop shows a change of one product. */
async function showsShelfChange({ addSitems, updateSitems, removeSitemIds }: ShopShelfChange) {
  const [placed] = addSitems ?? updateSitems ?? [];
  const query = { pageNo: 1, pageSize: 1000, isSale: placed?.isSale };
  const { rows } = shelfPage(await getShopProduct({ query, showError: false }));
  const changedId = placed?.sitemId ?? removeSitemIds?.[0];
  const isOnShelf = rows.some((product) => offerOf(product).id === changedId);
  return placed ? isOnShelf : !isOnShelf;
}

/** Changes one product of the anchor's shop. `onChanged` is called only after a success. */
export async function changeShelf(body: ShopShelfChange, successText: string, onChanged: () => void) {
  const request = () => postShopProduct({ body, showError: false }).then(asSuccess);
  const done = await Toast.showLoadingWhile(() =>
    attempt(() => withLookup(request, () => showsShelfChange(body)), '操作失敗，請稍後再試'),
  );
  if (!done) return;
  Toast.showSuccess(successText);
  onChanged();
}
