import { useIsFocused } from '@react-navigation/native';
import { ModalProduct, RoomProductItem } from '#/features/liveRoom';
import { ModalSku } from '#/features/products';
import type { Shop } from './useShop';

/** The shelf, and the choice of a SKU. `pinnedIds` are marked as being presented. */
export function ShopSheets({ shop, pinnedIds = [] }: { shop: Shop; pinnedIds?: number[] }) {
  const { product, isChoosing, cancel, confirm } = shop.purchase;
  // The SKU sheet stands above all screens, also above one that a link or the finished watching task opens.
  const isFocused = useIsFocused();
  return (
    <>
      <ModalProduct shelf={shop}>
        {(item) => (
          <RoomProductItem
            item={item}
            select={pinnedIds.includes(item.id)}
            buttonText="立即購買"
            handleAdd={shop.buy}
          />
        )}
      </ModalProduct>
      <ModalSku
        // Another product begins with a quantity of its own.
        key={product?.id}
        productDetail={product}
        isVisible={isChoosing && isFocused}
        onClose={cancel}
        onConfirm={(_, skuId, quantity) => confirm(skuId, quantity)}
      />
    </>
  );
}
