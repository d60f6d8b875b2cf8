import { useIsFocused } from '@react-navigation/native';
import { ModalProduct, RoomProductItem } from '#/features/liveRoom';
import { canPayShop } from '#/features/payment';
import { ModalSku } from '#/features/products';
import type { Shop } from './useShop';

/** The shelf, and the choice of a SKU. `pinnedIds` are marked as being presented. */
export function ShopSheets({ shop, pinnedIds = [] }: { shop: Shop; pinnedIds?: number[] }) {
  const { product, isChoosing, cancel, confirm } = shop.purchase;
  // The SKU sheet lies above all screens, so it has to hide when a link opens another one.
  const isFocused = useIsFocused();
  return (
    <>
      <ModalProduct shelf={shop}>
        {(item) => (
          <RoomProductItem
            item={item}
            select={pinnedIds.includes(item.id)}
            buttonText={canPayShop ? '立即購買' : undefined}
            handleAdd={shop.buy}
          />
        )}
      </ModalProduct>
      <ModalSku
        // Resets the quantity for another product.
        key={product?.id}
        productDetail={product}
        isVisible={isChoosing && isFocused}
        onClose={cancel}
        onConfirm={(_, skuId, quantity) => confirm(skuId, quantity)}
      />
    </>
  );
}
