import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { Avatar, FlatList, Image, PageView, PressView, StateError, statusOf, Toast } from '#/components';
import { Countdown, LIVE_KIND, LIVE_STATUS, LiveLabel, liveScreens, shelfPage } from '#/features/liveRoom';
import { FOLLOWED, NOT_FOLLOWED, useFollow } from '#/features/marks';
import { isOwnProduct, offerOf, ProductItem } from '#/features/products';
import { useInfinityList } from '#/loading';
import { toPush, useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { ListedProduct } from '#/net/contract/mall';
import { getLivePlayerInfo, getLiveProduct, putLiveFollow } from '#/net/endpoints/live';
import { asSuccess, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { mark } from '#/store/slices/marksReducer';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { scalePx, scaleStyle } from '#/theme';
import { FollowPill } from './room/RoomHeader';
import { useLiveRecord } from './useLiveRecord';

function NoticeCover({ room }: { room: LivePlayerRoom }) {
  const { id, userId, userName, avatarUrl, imageUrl } = room;
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const { isFollowed, mayFollow } = useFollow(userId, { attentionStatus: room.isFollow ? FOLLOWED : NOT_FOLLOWED });

  async function handleFollow() {
    const request = () => putLiveFollow({ body: { operation: 1, followId: userId }, showError: false }).then(asSuccess);
    const look = async () => (await getLivePlayerInfo({ params: { id }, showError: false })).isFollow;
    if (!(await attempt(() => withLookup(request, look), '關註失敗，請稍後再試'))) return;
    Toast.showSuccess('關註成功');
    dispatch(mark({ userFollows: { [userId]: true } }));
    dispatch(reduxGetAttentions({ showError: false })).catch(reportError);
  }

  return (
    <View>
      <Image src={imageUrl} style={styles.cover} />
      <View style={styles.pill}>
        <PressView bounce={false} style={styles.anchor} onPress={() => navigation.push('liveAnchorInfo', { userId })}>
          <Avatar hasRing src={avatarUrl} size={scalePx(56)} />
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
        </PressView>
        {mayFollow && !isFollowed && <FollowPill text="關註" onPress={handleFollow} />}
      </View>
    </View>
  );
}

const NoticeTitle = ({ room: { theme, predictTime } }: { room: LivePlayerRoom }) => (
  <View style={styles.title}>
    <Text style={styles.theme}>{theme}</Text>
    <View style={styles.row}>
      <LiveLabel status={LIVE_STATUS.notice} />
      <Countdown label="倒計時" predictTime={predictTime} />
    </View>
  </View>
);

const ProductDivider = () => (
  <View style={[styles.row, styles.divider]}>
    <View style={styles.line} />
    <Text style={styles.dividerText}>本次主播推薦以下商品</Text>
    <View style={styles.line} />
  </View>
);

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
  // The live may have started or ended since the previous screen loaded its list.
  useEffect(() => {
    if (!room) return;
    // As in the mall's list, a live without a kind is one of the shop's.
    const { living, replay } = liveScreens(room.kind ?? LIVE_KIND.shop);
    if (room.status === LIVE_STATUS.living) navigation.replace(living, room);
    if (room.status === LIVE_STATUS.replay) navigation.replace(replay, room);
  }, [navigation, room]);

  const share = {
    icon: 'share',
    accessibilityLabel: '分享',
    onPress: () => navigation.push('liveShare', { id }),
  } as const;

  const products = useInfinityList(
    async ({ query }) => shelfPage(await getLiveProduct({ query: { ...query, liveId: id } })),
    { key: id, enabled: !!room, keyOf: (product) => product.id },
  );
  function refresh() {
    void record.reload();
    void products.refresh();
  }

  return (
    <PageView headerObj={{ rightComponent: share }} statusObj={statusOf(record)}>
      {room && (
        <FlatList
          {...products.listProps}
          onRefresh={refresh}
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
  title: { gap: 18, padding: 28, backgroundColor: '$White' },
  theme: { fontSize: 34, fontWeight: 'bold', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  dividerText: { fontSize: 26, color: '$BlackL' },
  divider: { justifyContent: 'center', paddingTop: 30, paddingBottom: 16 },
  line: { width: 60, height: 1, backgroundColor: '$BlackXL' },
  cover: { width: 750, height: 750 },
  pill: {
    position: 'absolute',
    top: 24,
    left: 24,
    flexDirection: 'row',
    padding: 8,
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  anchor: { flexDirection: 'row', alignItems: 'center' },
  name: { maxWidth: 360, marginHorizontal: 15, fontSize: 28, color: '$White' },
});
