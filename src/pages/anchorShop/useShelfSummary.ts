import { useIsFocused } from '@react-navigation/native';
import { getShopProduct } from '#/net/endpoints/live';
import { useRequest } from '#/utils/loading/requests';

function useFirstPage(filter: { isSale?: 0 | 1 }) {
  return useRequest(() => getShopProduct({ query: { pageNo: 1, pageSize: 10, ...filter } }), {
    enabled: useIsFocused(),
  });
}

/** How much the shelf holds; asked again whenever the screen comes to the front. */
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
