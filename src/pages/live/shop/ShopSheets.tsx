import { useIsFocused } from '@react-navigation/native';
import { ModalProduct, RoomProductItem } from '#/features/liveRoom';
import { ModalSku } from '#/features/products';
import type { Shop } from './useShop';

/** The sheets of a shopping live: its products, and the choice of a SKU. */
export function ShopSheets({ shop, isReplay }: { shop: Shop; isReplay?: boolean }) {
  const { product, isChoosing, cancel, confirm } = shop.purchase;
  // The SKU sheet covers all screens, so it is hidden while another screen is in front.
  const isFocused = useIsFocused();
  return (
    <>
      <ModalProduct shelf={shop}>
        {(item) => (
          <RoomProductItem
            item={item}
            select={!isReplay && shop.pinnedIds.includes(item.id)}
            buttonText="立即購買"
            handleAdd={shop.buy}
          />
        )}
      </ModalProduct>
      <ModalSku
        // The new key resets the quantity when another product is selected.
        key={product?.id}
        productDetail={product}
        isVisible={isChoosing && isFocused}
        onClose={cancel}
        onConfirm={(_, skuId, quantity) => confirm(skuId, quantity)}
      />
    </>
  );
}
