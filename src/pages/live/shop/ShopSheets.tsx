import { ModalSku } from '#/features/products';
import { ModalProduct } from './ModalProduct';
import type { Shop } from './useShop';

/** The shelf, and the choice of a SKU. `pinnedIds` are marked as being presented. */
export function ShopSheets({ shop, pinnedIds = [] }: { shop: Shop; pinnedIds?: number[] }) {
  const { product, isChoosing, cancel, confirm } = shop.purchase;
  return (
    <>
      <ModalProduct shop={shop} pinnedIds={pinnedIds} />
      <ModalSku
        // Another product begins with a quantity of its own.
        key={product?.id}
        productDetail={product}
        isVisible={isChoosing}
        onClose={cancel}
        onConfirm={(_, skuId, quantity) => confirm(skuId, quantity)}
      />
    </>
  );
}
