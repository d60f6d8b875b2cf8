import { useIsFocused } from '@react-navigation/native';
import { FlatList, LoadMoreView, PageView, statusOf } from '#/components';
import { canPayShop } from '#/features/payment';
import { ModalSku, useProductLinks } from '#/features/products';
import { useParams } from '#/navigation';
import { scaleStyle } from '#/theme';
import { CartBar } from './cart/CartBar';
import { ModalCart } from './cart/ModalCart';
import { useCartFlight } from './cart/useCartFlight';
import { CommodityMessage } from './CommodityMessage';
import { DetailPicture, DetailTitle } from './DetailPictures';
import { mediaOf } from './media/mediaOf';
import { ProductMediaCarousel } from './media/ProductMediaCarousel';
import { ProductActionBar } from './ProductActionBar';
import { useProduct } from './useProduct';
import { usePurchase } from './usePurchase';

/** Gives the title more room, because product names are long. */
const HEADER = { centerContainerStyle: { flex: 6 }, containerStyle: { borderBottomWidth: 0 } };

export default function ProductDetailSelfScreen() {
  const params = useParams('productDetailSelf');
  const record = useProduct('itemId' in params ? params.itemId : params.id);
  const { value: product, hasFailed } = record;
  const flight = useCartFlight();
  const purchase = usePurchase(product, { anchorId: params.anchorId, onAdded: flight.start });
  const { openPoster } = useProductLinks();
  // The sheets cover all screens, so they are hidden while another screen is in front.
  const isFocused = useIsFocused();
  const sheet = {
    productDetail: product,
    isDefaultSku: product?.Skus?.length === 1,
    onClose: purchase.closeSheet,
  };

  return (
    <PageView
      title={hasFailed ? '商品加載失敗' : (product?.name ?? '')}
      headerObj={HEADER}
      statusObj={statusOf(record)}
    >
      {product && (
        <>
          <FlatList
            keepsPlace
            data={product.persentation?.split(',').filter(Boolean)}
            renderItem={({ item }) => <DetailPicture address={item} />}
            ListHeaderComponent={
              <>
                <ProductMediaCarousel productMedias={mediaOf(product)} />
                <CommodityMessage product={product} />
                <DetailTitle />
              </>
            }
            ListEmptyComponent={<LoadMoreView isNotMore style={styles.end} />}
          />
          {canPayShop && <CartBar scale={flight.countScale} />}
          {flight.picture}
          <ProductActionBar
            isAdding={purchase.isAdding}
            onRecommend={() => openPoster(product)}
            onAddToCart={purchase.handleAddCart}
            onBuy={purchase.handleOrder}
          />
        </>
      )}
      <ModalSku
        {...sheet}
        isVisible={purchase.sheet === 'buy' && isFocused}
        onConfirm={(_, skuId, quantity) => purchase.handleSkuOrder(skuId, quantity)}
      />
      <ModalCart
        {...sheet}
        isVisible={purchase.sheet === 'cart' && isFocused}
        onConfirm={(_, skuId, quantity) => void purchase.handleConfirmAdd(skuId, quantity)}
      />
    </PageView>
  );
}

const styles = scaleStyle({ end: { paddingTop: 20 } });
