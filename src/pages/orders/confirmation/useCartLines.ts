import { useRequest } from '#/loading';
import type { OrdersParams } from '../routes';
import { totalsOf } from '../cart/cartLine';
import { getProList } from '../cart/getProList';

type Selection = Pick<OrdersParams['selfProductOrderCart'], 'carts' | 'amount'>;

/** The products selected in the cart and their total. Prices may have changed since the cart was loaded. */
export function useCartLines(selected: Selection) {
  return useRequest(
    async (): Promise<Selection> => {
      const skus = await getProList(selected.carts.map(({ id }) => id));
      const carts = selected.carts.map((line) => ({ ...line, ...skus.find(({ id }) => id === line.id) }));
      return { carts, amount: totalsOf(carts).amount };
    },
    { initData: selected },
  );
}
