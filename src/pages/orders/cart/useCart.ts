import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import { ignoreError } from '#/platform/ignoreError';
import { getCartsRedux } from '#/store/slices/productReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/loading';
import { type CartLine, loadCartLines } from './cartLine';
import { type CartChange, changeCart, REMOVAL } from './changeCart';

const MAX_QUANTITY = 9999;

/** The cart's lines. They reload when the screen comes to the front and the cart has changed. */
export function useCart() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const stored = useAppSelector(({ productReducer }) => productReducer.cartList);
  const changesUnderWay = useRef(0);
  const [isChanging, setChanging] = useState(false);
  // While changes are pending, the service's counts lag behind those on screen.
  const [cart, setCart] = useState(stored);
  if (!isChanging && cart !== stored) setCart(stored);

  /** Each load clears the ticks, but none that the user sets while it is under way. */
  const newTicks = useRef(new Set<number>());

  async function load(): Promise<CartLine[]> {
    newTicks.current.clear();
    const lines = await loadCartLines(cart);
    // They would undo on screen what has been changed since. The lines load again after the change.
    if (changesUnderWay.current) throw new Error('The cart has changed meanwhile');
    return lines.map((line) => ({ ...line, checked: newTicks.current.has(line.id) }));
  }
  const { value, isLoading, hasFailed, reload, update } = useRequest(load, { enabled: isFocused });
  useUpdateEffect(() => {
    if (isFocused) reload();
  }, [cart]);

  const [refreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    await dispatch(getCartsRedux()).catch(ignoreError);
    setRefreshing(false);
  }

  const replace = (id: number, change: (line: CartLine) => CartLine) =>
    update((lines) => lines.map((line) => (line.id === id ? change(line) : line)));

  async function send(changes: CartChange[], sentence: string) {
    changesUnderWay.current += 1;
    setChanging(true);
    const done = await attempt(() => changeCart(changes), sentence);
    changesUnderWay.current -= 1;
    setChanging(changesUnderWay.current > 0);
    return done;
  }

  function tick(line: CartLine, checked: boolean): CartLine {
    newTicks.current[checked ? 'add' : 'delete'](line.id);
    return { ...line, checked };
  }
  // The compiler keeps these between renders, so that a change redraws one row. Inside the result it would not.
  const toggle = (id: number) => replace(id, (line) => tick(line, !line.checked));
  const checkAll = (checked: boolean) => update((lines) => lines.map((line) => tick(line, checked)));

  function step({ id, number, stock }: CartLine, num: 1 | -1) {
    if (num > 0 && number >= Math.min(stock, MAX_QUANTITY)) return void Toast.showWarn('已達最大數量！');
    replace(id, (line) => ({ ...line, number: line.number + num }));
    void send([{ skuId: id, num }], '數量未能保存，請稍後再試');
  }

  async function remove(gone: readonly CartLine[]) {
    update((lines) => lines.filter((line) => !gone.includes(line)));
    const done = await send(
      gone.map(({ id }) => ({ skuId: id, num: REMOVAL })),
      '刪除失敗，請稍後再試',
    );
    if (!done) reload();
  }

  const listProps = {
    data: value,
    isLoading,
    hasFailed: hasFailed && !value,
    refreshing,
    onRefresh: refresh,
    onRetry: reload,
  };
  return { lines: value ?? [], listProps, toggle, checkAll, step, remove };
}
