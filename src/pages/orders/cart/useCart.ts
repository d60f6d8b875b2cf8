import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Toast } from '#/components';
import { type CartChange, changeCart, loadCart, REMOVAL } from '#/features/products';
import { useRefreshing, useRequest } from '#/loading';
import { attempt } from '#/net/attempt';
import { useAppSelector } from '#/store/store';
import type { CartLine } from './cartLine';

const MAX_QUANTITY = 9999;

/** Quantities by SKU ID. The service may send them as texts. */
type Counts = Record<number, number | string>;

/** The cart's products. Changed quantities show at once; when all changes are sent, the service's replace them. */
export function useCart() {
  const isFocused = useIsFocused();
  const stored = useAppSelector(({ productReducer }) => productReducer.cartList);
  const [optimistic, setOptimistic] = useState<Counts>({});
  const [ticked, setTicked] = useState<readonly number[]>([]);

  const { value: products, isLoading, hasFailed, refresh, reload } = useRequest(loadCart, { enabled: isFocused });

  // A product that has left the cart, for example with an order, is not selected when it is added again.
  const kept = ticked.filter((id) => stored.skus?.[id]);
  if (kept.length < ticked.length) setTicked(kept);

  const counts: Counts = { ...stored.skus, ...optimistic };
  const lines = products
    ?.map((sku): CartLine => ({ ...sku, number: Number(counts[sku.id] ?? 0), checked: ticked.includes(sku.id) }))
    .filter(({ number }) => number > 0);

  /** The number of changes that are being sent. */
  const pending = useRef(0);
  async function change(changes: CartChange[], expected: Counts, failure: string) {
    setOptimistic((now) => ({ ...now, ...expected }));
    pending.current += 1;
    await attempt(() => changeCart(changes), failure);
    pending.current -= 1;
    if (pending.current > 0) return;
    setOptimistic({});
    void reload();
  }

  function step({ id, number, stock }: Pick<CartLine, 'id' | 'number' | 'stock'>, by: 1 | -1) {
    if (by > 0 && number >= Math.min(stock, MAX_QUANTITY)) return void Toast.showWarn('已達最大數量！');
    void change([{ skuId: id, num: by }], { [id]: number + by }, '未能確認數量是否已保存');
  }

  const remove = (removed: readonly CartLine[]) =>
    change(
      removed.map(({ id }) => ({ skuId: id, num: REMOVAL })),
      Object.fromEntries(removed.map(({ id }) => [id, 0])),
      '未能確認商品是否已刪除',
    );

  const toggle = (id: number) =>
    setTicked((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id]));
  const checkAll = (checked: boolean) => setTicked(checked ? (products ?? []).map(({ id }) => id) : []);

  const { refreshing, refresh: onRefresh } = useRefreshing(refresh);
  const listProps = { data: lines, isLoading, hasFailed, refreshing, onRefresh, onRetry: refresh };
  return { lines: lines ?? [], listProps, toggle, checkAll, step, remove };
}
