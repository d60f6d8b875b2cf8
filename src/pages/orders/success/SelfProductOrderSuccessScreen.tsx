/*
 * Shows the result of a successful payment and, below it, a two-column grid of recommended
 * products. The shop settings supply the id of the recommendation group; that id drives the
 * request and is handed on to the product screen. The banner and the title are the header of the
 * list, so they scroll with the products and do not wait for them.
 */
import { Text, View } from 'react-native';
import { Button, FlatList, Icon, Image, ListFooter, PageView } from '#/components';
import { ProductItem } from '#/features/products';
import { useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { getRecommendProduct } from '#/net/endpoints/mall';
import { useShopSettings } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { orderIcons } from '../order/icons';
import payLeft from './payLeft.svg';
import payRight from './payRight.svg';

/**
 * "查看訂單" uses `replace`, which takes this screen off the stack: back from the order list skips the
 * success message.
 */
function PaidBanner() {
  const navigation = useStackNavigation();
  return (
    <View style={styles.banner}>
      <View style={styles.line}>
        <Icon name={orderIcons.done} size={scalePx(56)} color={themeMap.$White} />
        <Text style={styles.paid}>恭喜妳支付成功</Text>
      </View>
      <View style={styles.line}>
        <Button
          type="Outline"
          title="查看訂單"
          style={[styles.button, styles.outlined]}
          textStyle={styles.label}
          onPress={() => navigation.replace('userOrder', { initialPage: 0 })}
        />
        <Button
          title="返回首頁"
          style={[styles.button, styles.black]}
          textStyle={styles.label}
          onPress={() => navigation.navigate('home')}
        />
      </View>
    </View>
  );
}

/**
 * Marked as a header for screen readers, which can then jump to the products past the banner.
 */
const RecommendTitle = () => (
  <View style={styles.row}>
    <Image src={payLeft} style={styles.ornament} />
    <Text accessibilityRole="header" style={styles.text}>
      為妳推薦
    </Text>
    <Image src={payRight} style={styles.ornament} />
  </View>
);

export default function SelfProductOrderSuccessScreen() {
  const navigation = useStackNavigation();
  // Undefined until the settings and their `gather` part are present.
  const gatherId = useShopSettings()?.gather?.recommend;
  // Without an id the list stays disabled, so no request goes out with an empty group. The group
  // is also the list's `key`, which ties the products to the id they were requested for.
  // `gatherId` is written after the spread, so it wins over a field of that name in `query`.
  const products = useInfinityList(({ query }) => getRecommendProduct({ query: { ...query, gatherId } }), {
    key: gatherId,
    enabled: !!gatherId,
    // Products are identified by their own id, not by their position.
    keyOf: ({ id }) => id,
  });
  // The props after `products.listProps` override it, so the spread has to stay first; placed
  // last, it could bring back the handlers that are switched off here. The empty component is null
  // because the header already fills the screen when there are no products. The product route gets
  // its ids as strings: item 15 is passed as '15'.
  return (
    <PageView>
      <FlatList
        {...products.listProps}
        keepsPlace
        numColumns={2}
        // Only the first page of recommendations is shown, and pulling down does not reload it.
        onEndReached={undefined}
        onRefresh={undefined}
        ListHeaderComponent={
          <>
            <PaidBanner />
            <RecommendTitle />
          </>
        }
        ListEmptyComponent={null}
        ListFooterComponent={<ListFooter isEnd={products.isEnd} />}
        renderItem={({ item }) => (
          <ProductItem
            product={item}
            onPress={() =>
              navigation.push('productDetailSelf', { itemId: String(item.id), gatherId: String(gatherId) })
            }
          />
        )}
      />
    </PageView>
  );
}

/**
 * `row` belongs to the recommendation title and `line` to the banner; they look alike but differ
 * in gap and padding.
 */
const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingTop: 32,
    paddingBottom: 12,
  },
  ornament: { width: 60, height: 20 },
  text: { fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
  banner: { alignItems: 'center', gap: 44, paddingVertical: 56, backgroundColor: '$Primary' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  paid: { fontSize: 40, fontWeight: '$Medium', color: '$White' },
  button: { width: 220, height: 72, borderRadius: 36, paddingHorizontal: 0 },
  outlined: { borderColor: '$White' },
  black: { backgroundColor: '#000000' },
  label: { fontSize: 28, color: '$White' },
});
