import { PageView, StateEmpty, statusOf, statusUntil } from '#/components';
import { shopPaymentStatus } from '#/features/payment';
import { getDeduction, getSelfDetail } from '#/net/endpoints/mall';
import { useHaveArrived, useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { useOrderChanges } from '../order/useOrderChanges';
import { ProductOrder } from './ProductOrder';
import { useRecipient } from './useRecipient';

const NOTHING_TO_SELL = { status: StateEmpty, tips: '商品已下架', style: { justifyContent: 'center' } } as const;

export default function SelfProductOrderScreen() {
  const { spuId = '', skuId } = useParams('selfProductOrder') ?? {};
  const product = useRequest(() => getSelfDetail({ params: { id: spuId } }), { key: spuId, enabled: !!spuId });
  const deduction = useRequest(() => getDeduction());
  const recipient = useRecipient();
  const hasArrived = useHaveArrived([product, deduction, recipient]);
  // The payment app shows the order's price, which may differ from the one loaded here.
  useOrderChanges(product.reload);

  const { Skus = [] } = product.value ?? {};
  const sku = Skus.find(({ id }) => String(id) === String(skuId)) ?? Skus[0];
  const hasPrice = sku && sku.price >= 0;

  function reload() {
    product.reload();
    deduction.reload();
  }

  const status = shopPaymentStatus || statusUntil(hasArrived) || statusOf(product) || (!hasPrice && NOTHING_TO_SELL);
  return (
    <PageView reachesEdge statusObj={status}>
      {product.value && sku && (
        <ProductOrder
          product={product.value}
          sku={sku}
          balance={deduction.value?.consumableDeduction ?? 0}
          recipient={recipient}
          onFailed={reload}
        />
      )}
    </PageView>
  );
}
