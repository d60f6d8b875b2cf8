import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, useEffect } from 'react';
import { Text, View } from 'react-native';
import { FlatList, Image, LoadMoreView, PageView, statusOf } from '#/components';
import { loadCart, ModalSku, useProductLinks } from '#/features/products';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { getSelfDetail } from '#/net/endpoints/mall';
import { reportError } from '#/platform/reportError';
import { useIsShopLogin } from '#/store/logins';
import { scaleStyle } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { CartBar } from './cart/CartBar';
import { useCartFlight } from './cart/useCartFlight';
import { CommodityMessage } from './CommodityMessage';
import { mediaOf } from './media/mediaOf';
import { ProductMediaCarousel } from './media/ProductMediaCarousel';
import { ProductActionBar } from './ProductActionBar';
import { usePurchase } from './usePurchase';

const ModalCart = (props: ComponentProps<typeof ModalSku>) => (
  <ModalSku {...props} confirmText="加購物車" backdropOpacity={0.7} />
);

/** Loads a product, and the cart into the store; both again on every focus, because prices and stock change. */
function useFreshProduct(id = '') {
  const isFocused = useIsFocused();
  const isLogin = useIsShopLogin();
  const product = useRequest(() => getSelfDetail({ params: { id } }), { key: id, enabled: !!id });

  useUpdateEffect(() => {
    if (isFocused) product.reload();
  }, [isFocused, isLogin]);

  useEffect(() => {
    if (isFocused && isLogin) loadCart({ showError: false }).catch(reportError);
  }, [isFocused, isLogin]);

  return product;
}

const DetailTitle = () => (
  <View style={styles.row}>
    <View style={styles.line} />
    <View style={styles.tick} />
    <Text accessibilityRole="header" style={styles.title}>
      商品詳情
    </Text>
    <View style={styles.tick} />
    <View style={styles.line} />
  </View>
);

const DetailPicture = ({ address }: { address: string }) => (
  <Image src={address} style={{ width: '100%', aspectRatio: usePictureRatio(address) ?? 1 }} />
);

/** Gives the title more room, because product names are long. */
const HEADER = { centerContainerStyle: { flex: 6 }, containerStyle: { borderBottomWidth: 0 } };

export default function ProductDetailSelfScreen() {
  const params = useParams('productDetailSelf');
  const record = useFreshProduct('itemId' in params ? params.itemId : params.id);
  const { value: product, hasFailed } = record;
  const flight = useCartFlight();
  const purchase = usePurchase(product, { anchorId: params.anchorId, onAdded: flight.start });
  const { openPoster } = useProductLinks();
  // The sheets cover all screens, so they are hidden while another screen is in front.
  const isFocused = useIsFocused();
  const sheetProps = {
    productDetail: product,
    // A single SKU opens no sheet, but a reload may leave only one while a sheet is open.
    isDefaultSku: product?.Skus?.length === 1,
    onClose: purchase.closeSheet,
  };

  return (
    <PageView
      reachesEdge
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
          <CartBar scale={flight.countScale} />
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
        {...sheetProps}
        isVisible={purchase.sheet === 'buy' && isFocused}
        onConfirm={(_, skuId, quantity) => purchase.handleSkuOrder(skuId, quantity)}
      />
      <ModalCart
        {...sheetProps}
        isVisible={purchase.sheet === 'cart' && isFocused}
        onConfirm={(_, skuId, quantity) => void purchase.handleConfirmAdd(skuId, quantity)}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  end: { paddingTop: 20 },
  row: { height: 84, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: '#fafafa' },
  line: { width: 108, height: 2, backgroundColor: '$BlackXL' },
  tick: { width: 2, height: 14, backgroundColor: '$BlackXL' },
  title: { marginHorizontal: 20, fontSize: 26, color: '$BlackM' },
});
