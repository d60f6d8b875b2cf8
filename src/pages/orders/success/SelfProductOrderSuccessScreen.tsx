import { Text, View } from 'react-native';
import { FlatList, Image, ListFooter, PageView } from '#/components';
import { getRecommendProduct } from '#/net/endpoints/mall';
import { useShopSettings } from '#/store/selectors';
import { useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { ProductItem } from '#/features/products';
import { scaleStyle } from '#/theme';
import { PaidBanner } from './PaidBanner';
import payLeft from './payLeft.svg';
import payRight from './payRight.svg';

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
  const gatherId = useShopSettings()?.gather?.recommend;
  const products = useInfinityList(({ query }) => getRecommendProduct({ query: { ...query, gatherId } }), {
    key: gatherId,
    enabled: !!gatherId,
    keyOf: ({ id }) => id,
  });
  return (
    <PageView>
      <FlatList
        {...products.listProps}
        keepsPlace
        numColumns={2}
        // Only the first page of recommendations is shown.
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
});
