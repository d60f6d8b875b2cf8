import { Text, View } from 'react-native';
import { FlatListPro, PageView, StateError, statusOf } from '#/components';
import { Countdown, LIVE_STATUS, LiveLabel, shelfPage } from '#/features/liveRoom';
import { isOwnProduct, offerOf, ProductItem } from '#/features/products';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { ListedProduct } from '#/net/contract/mall';
import { getLiveProduct } from '#/net/endpoints/live';
import type { PageRequest } from '#/loading';
import { toPush, useParams, useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { NoticeCover } from './notice/NoticeCover';
import { useLiveRecord } from './useLiveRecord';

function NoticeTitle({ room: { theme, predictTime } }: { room: LivePlayerRoom }) {
  return (
    <View style={styles.block}>
      <Text style={styles.theme}>{theme}</Text>
      <View style={styles.row}>
        <LiveLabel status={LIVE_STATUS.notice} />
        <Countdown predictTime={predictTime} />
      </View>
    </View>
  );
}

function ProductDivider() {
  return (
    <View style={[styles.row, styles.divider]}>
      <View style={styles.line} />
      <Text style={styles.words}>本次主播推薦以下商品</Text>
      <View style={styles.line} />
    </View>
  );
}

function LiveNoticeProductCard({ product, anchorId }: { product: ListedProduct; anchorId: number }) {
  const gatherId = isOwnProduct(product) ? product.GatherSitem?.gatherId?.toString() : undefined;
  const params = { itemId: String(offerOf(product).id), gatherId, anchorId: String(anchorId) };
  return <ProductItem product={product} onPress={() => toPush('productDetailSelf', params)} />;
}

export default function LiveNoticeScreen() {
  const id = useParams('liveNoticeInfo')?.id;
  return id ? <Notice id={id} /> : <PageView statusObj={{ status: StateError, tips: '頁面錯誤' }} />;
}

function Notice({ id }: { id: number | string }) {
  const navigation = useStackNavigation();
  const record = useLiveRecord({ id });
  const room = record.value;
  const share = {
    icon: 'share',
    accessibilityLabel: '分享',
    onPress: () => navigation.push('liveShare', { id }),
  } as const;

  const fetchProducts = async ({ query }: PageRequest) =>
    shelfPage(await getLiveProduct({ query: { ...query, liveId: id } }));

  return (
    <PageView headerObj={{ rightComponent: share }} statusObj={statusOf(record)}>
      {room && (
        <FlatListPro
          fetchRequest={fetchProducts}
          keyOf={({ id }) => id}
          numColumns={2}
          ListHeaderComponent={
            <>
              <NoticeCover room={room} />
              <NoticeTitle room={room} />
              <ProductDivider />
            </>
          }
          renderItem={({ item }) => <LiveNoticeProductCard product={item} anchorId={room.userId} />}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  block: { gap: 18, padding: 28, backgroundColor: '$White' },
  theme: { fontSize: 34, fontWeight: 'bold', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { fontSize: 26, color: '$BlackL' },
  divider: { justifyContent: 'center', paddingTop: 30, paddingBottom: 16 },
  line: { width: 60, height: 1, backgroundColor: '$BlackXL' },
});
