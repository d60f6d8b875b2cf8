import { useState } from 'react';
import { useLocked } from '#/components';
import { changeCart, checkStock, useProductLinks } from '#/features/products';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { SelfProduct } from '#/net/contract/mall';
import { announce } from '#/platform/views/announce';
import { useIsLogin } from '#/store/logins';
import { useDebounce } from '#/utils/hooks/hooks';

/** Milliseconds after which a pending request shows a spinner. */
const SPINNER_DELAY = 400;
const LOST_ANSWER = '未能確認是否已加入購物車，請先查看購物車';

interface PurchaseOptions {
  anchorId: string | undefined;
  onAdded: (picture: string) => void;
}

/** Buying a product or adding it to the cart. If it has several SKUs, a sheet asks for one first. */
export function usePurchase(product: SelfProduct | undefined, { anchorId, onAdded }: PurchaseOptions) {
  const navigation = useStackNavigation();
  const { openOrder } = useProductLinks();
  const isLogin = useIsLogin();
  const [sheet, setSheet] = useState<'buy' | 'cart'>();
  const [isAdding, setAdding] = useState(false);
  const skus = product?.Skus ?? [];
  const onlySku = skus.length === 1 ? skus[0] : undefined;

  function handleSkuOrder(skuId: number, quantity: number) {
    setSheet(undefined);
    if (product) openOrder(product, { skuId, quantity, anchorId });
  }

  // The debounced value alone would show the spinner a little longer than the request takes.
  const isSlow = useDebounce(isAdding, SPINNER_DELAY) && isAdding;
  // Locked, because both the page and the sheet have a button that adds the product to the cart.
  const handleConfirmAdd = useLocked(async (skuId: number, num: number) => {
    setSheet(undefined);
    setAdding(true);
    const done = await attempt(() => changeCart([{ skuId, num }]), LOST_ANSWER);
    setAdding(false);
    if (!done) return;
    announce('已加入購物車');
    onAdded(skus.find(({ id }) => id === skuId)?.image ?? '');
  });

  return {
    sheet,
    closeSheet: () => setSheet(undefined),
    handleSkuOrder,
    handleConfirmAdd,
    isAdding: isSlow,
    handleOrder() {
      if (!isLogin) navigation.push('Login');
      else if (!onlySku) setSheet('buy');
      else if (checkStock(onlySku)) handleSkuOrder(onlySku.id, 1);
    },
    // Needs no `checkStock`, because the shop refuses to add what is sold out. Without SKUs, nothing can be added.
    handleAddCart() {
      if (!isLogin) navigation.push('Login');
      else if (onlySku) void handleConfirmAdd(onlySku.id, 1);
      else if (skus.length) setSheet('cart');
    },
  };
}
