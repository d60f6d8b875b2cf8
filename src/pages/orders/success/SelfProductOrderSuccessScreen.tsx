import { FlatList, ListFooter, PageView } from '#/components';
import { getRecommendProduct } from '#/net/endpoints/mall';
import { useShopSettings } from '#/store/selectors';
import { useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { ProductItem } from '#/features/products';
import { PaidBanner } from './PaidBanner';
import { RecommendTitle } from './RecommendTitle';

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
