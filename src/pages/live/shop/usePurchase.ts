import { useRef, useState } from 'react';
import { Toast } from '#/components';
import { checkStock, useProductLinks } from '#/features/products';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { SelfProduct } from '#/net/contract/mall';
import { getSelfDetail } from '#/net/endpoints/mall';

/** Whether to choose among the SKUs. If `attrs` is a list that begins with the ID 1, the first SKU is the default. */
const hasChoice = ({ attrs, Skus = [] }: { attrs?: unknown; Skus?: unknown[] }) =>
  Skus.length > 1 && !(Array.isArray(attrs) && attrs[0]?.id === 1);

/** Opens the order page for a live's product, after the SKU sheet if it has options. Without SKUs, it is sold out. */
export function usePurchase(anchorId: number | undefined) {
  const navigation = useStackNavigation();
  const { openOrder } = useProductLinks();
  const [product, setProduct] = useState<SelfProduct>();
  const [isChoosing, setChoosing] = useState(false);
  const lastAsked = useRef(0);

  function order(chosen: SelfProduct, skuId: number, quantity: number) {
    setChoosing(false);
    openOrder(chosen, { skuId, quantity, anchorId });
  }

  async function begin(id: number) {
    lastAsked.current += 1;
    const asked = lastAsked.current;
    // Hides itself after five seconds, so that viewers can then choose another product.
    const cover = Toast.showLoading();
    const done = await attempt(async () => {
      const detail = await getSelfDetail({ params: { id }, showError: false });
      // An empty answer throws here, and so counts as a failure.
      return { detail, firstSku: detail.Skus?.[0] };
    }, '商品加載失敗，請稍後再試');
    cover.destroy();
    if (!done || asked !== lastAsked.current || !navigation.isFocused()) return;

    const { detail, firstSku } = done.answer;
    if (firstSku && hasChoice(detail)) {
      // The SKU sheet reads `attrs` as JSON text, but the service may send a list.
      setProduct({ ...detail, attrs: typeof detail.attrs === 'string' ? detail.attrs : undefined });
      setChoosing(true);
    } else if (checkStock(firstSku)) order(detail, firstSku.id, 1);
  }

  return {
    begin,
    product,
    isChoosing,
    cancel: () => setChoosing(false),
    confirm: (skuId: number, quantity: number) => product && order(product, skuId, quantity),
  };
}
