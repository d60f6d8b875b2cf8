import { useState } from 'react';
import { PageView, StateEmpty, statusOf, statusUntil } from '#/components';
import { useHaveArrived, useRequest } from '#/loading';
import { useParams } from '#/navigation';
import type { Sku } from '#/net/contract/mall';
import { getDeduction, getSelfDetail } from '#/net/endpoints/mall';
import { useOrderChanges } from '../order/useOrderChanges';
import { ProductOrder } from './ProductOrder';
import { NOT_SOLD } from './useCheckout';
import { useRecipient } from './useRecipient';

const NOTHING_TO_SELL = { status: StateEmpty, tips: NOT_SOLD, style: { justifyContent: 'center' } } as const;

/** The variant asked for, or else the first one. If it leaves the shop later, no other one takes its place. */
function useSku(Skus: Sku[] = [], skuId?: string) {
  const [lastSold, setLastSold] = useState<Sku>();
  const asked = Skus.find(({ id }) => String(id) === skuId) ?? Skus[0];
  const current = lastSold ? Skus.find(({ id }) => id === lastSold.id) : asked;
  // A variant that came without a price is not sold.
  const isSold = !!current && current.price >= 0;
  if (isSold && current !== lastSold) setLastSold(current);
  return { sku: isSold ? current : lastSold, isSold };
}

export default function SelfProductOrderScreen() {
  const { spuId = '', skuId } = useParams('selfProductOrder') ?? {};
  const product = useRequest(() => getSelfDetail({ params: { id: spuId } }), { key: spuId, enabled: !!spuId });
  const deduction = useRequest(() => getDeduction());
  const recipient = useRecipient();
  const hasArrived = useHaveArrived([product, deduction, recipient]);
  // The order may have a newer price than this page, which has to show it after a cancelled payment.
  useOrderChanges(product.reload);

  const { sku, isSold } = useSku(product.value?.Skus, skuId);

  function reload() {
    product.reload();
    deduction.reload();
  }

  const status = statusUntil(hasArrived) || statusOf(product) || (!sku && NOTHING_TO_SELL);
  return (
    <PageView reachesEdge statusObj={status}>
      {product.value && sku && (
        <ProductOrder
          product={product.value}
          sku={sku}
          isSold={isSold}
          // If the balance fails to load, the buyer can still order without a red packet.
          balance={deduction.value?.consumableDeduction ?? 0}
          recipient={recipient}
          onFailed={reload}
        />
      )}
    </PageView>
  );
}
