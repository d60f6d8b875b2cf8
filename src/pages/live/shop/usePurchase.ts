import { useRef, useState } from 'react';
import { Toast } from '#/components';
import type { SelfProduct } from '#/net/contract/mall';
import { getSelfDetail } from '#/net/endpoints/mall';
import { ignoreError } from '#/platform/ignoreError';
import { useStackNavigation } from '#/utils/navigation';

/** The service marks a product without choices by a list in the place of the attributes' text. */
const hasDefaultSku = ({ attrs, Skus }: { attrs?: unknown; Skus?: unknown[] }) =>
  Skus?.length === 1 || (Array.isArray(attrs) && attrs[0]?.id === 1);

/** From a product of the shelf to the order page, through the SKU sheet when there is a choice. */
export function usePurchase(anchorId: number | undefined) {
  const navigation = useStackNavigation();
  const [product, setProduct] = useState<SelfProduct>();
  const [isChoosing, setChoosing] = useState(false);
  const lastAsked = useRef(0);

  function order({ id, receiptRegion }: SelfProduct, skuId: number, quantity: number) {
    setChoosing(false);
    navigation.push('selfProductOrder', {
      spuId: String(id),
      skuId: String(skuId),
      qty: String(quantity),
      anchorId: anchorId?.toString(),
      receiptRegion,
    });
  }

  async function begin(id: number) {
    const asked = (lastAsked.current += 1);
    const detail = await getSelfDetail({ params: { id } }).catch(ignoreError);
    if (!detail || asked !== lastAsked.current || !navigation.isFocused()) return;

    const firstSku = detail.Skus?.[0];
    if (firstSku && !hasDefaultSku(detail)) {
      setProduct({ ...detail, attrs: typeof detail.attrs === 'string' ? detail.attrs : undefined });
      setChoosing(true);
    } else if (firstSku?.stock) order(detail, firstSku.id, 1);
    else Toast.showWarn('商品庫存不足');
  }

  return {
    begin,
    product,
    isChoosing,
    cancel: () => setChoosing(false),
    confirm: (skuId: number, quantity: number) => product && order(product, skuId, quantity),
  };
}
