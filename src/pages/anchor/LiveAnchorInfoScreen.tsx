import { useState } from 'react';
import { Text } from 'react-native';
import { Divider, FlatList, LoadMoreView, PageView, TabBarSpace } from '#/components';
import { useShopUserId } from '#/features/account';
import { goToLiveRoom, LIVE_KIND, LIVE_STATUS, liveScreens, shelfPage } from '#/features/liveRoom';
import { BannerCard, calcPollen, ProfitLabel } from '#/features/products';
import { useInfinityList } from '#/loading';
import { toNavigate, toPush, useParams } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { Sitem } from '#/net/contract/mall';
import { getLive, getLivePlayer, getShopProduct } from '#/net/endpoints/live';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { numberOf, parseObj } from '#/utils/text/json';
import { AnchorHeader } from './home/AnchorHeader';
import { AnchorStatusItem } from './home/AnchorStatusItem';

const SHOWN_STATES: number[] = [LIVE_STATUS.notice, LIVE_STATUS.living, LIVE_STATUS.replay];

/** The products that an anchor has on sale; `userId` defaults to the signed-in user. */
const useAnchorProducts = (userId: number | undefined) =>
  useInfinityList(async ({ query }) => shelfPage(await getShopProduct({ query: { ...query, isSale: 1, userId } })), {
    key: userId,
    keyOf: ({ id }) => id,
  });

/** An anchor's notices, running lives and replays; `userId` defaults to the signed-in user. */
const useAnchorLives = (userId: number | undefined) =>
  useInfinityList(
    async ({ query }) => {
      const { data = [] } = await (userId === undefined
        ? getLive({ query })
        : getLivePlayer({ query: { ...query, userId } }));
      return { rows: data.filter(({ status }) => SHOWN_STATES.includes(status)), sent: data };
    },
    { key: userId, keyOf: ({ id }) => id },
  );

interface Visit {
  /** The caller has passed a `userId`. With their own one, anchors watch their lives instead of resuming them. */
  isAudience: boolean;
  isOwn: boolean;
  onDeleted: () => void;
}

/** Opens the screen for a live: notice, room, replay or broadcast. Lives without a `kind` are shop lives. */
function openLive(live: LivePlayerRoom, { isAudience, isOwn, onDeleted }: Visit) {
  const { id, status, kind = LIVE_KIND.shop } = live;
  if (status === LIVE_STATUS.notice && isOwn) return toPush('liveNoticeInfoMe', { id, callBackRefresh: onDeleted });
  if (status !== LIVE_STATUS.living) return goToLiveRoom({ ...live, kind });
  // `navigate` instead of `push`: viewers usually come from this live room and return to it.
  if (isAudience) return toNavigate(liveScreens(kind).living, live);
  toPush(liveScreens(kind).broadcast, { liveId: id, isContinue: true });
}

const RIVALS = { tb: '淘寶價', jd: '京東價' };

const rivalPrices = (extraPrice: string | undefined) =>
  Object.entries(RIVALS)
    .map(([shop, label]) => ({ label, cents: Number(parseObj(extraPrice, shop)) }))
    .filter(({ cents }) => cents)
    .map(({ label, cents }) => `${label}\u00a0HK$${calcPrice(cents)}`)
    .join('\u00a0'.repeat(4));

/** `userId` is the anchor who earns the commission. */
function AnchorShopProductCard({ item, userId }: { item: Sitem; userId: number | undefined }) {
  const rivals = rivalPrices(item.extraPrice);
  const openDetail = () =>
    toPush('productDetailSelf', {
      itemId: String(item.id),
      gatherId: String(item.GatherSitem?.gatherId ?? ''),
      anchorId: String(userId ?? ''),
    });
  return (
    <BannerCard
      item={item}
      label="立即購買"
      currency={'HK$\u00a0'}
      dropsZeros
      rewards={<ProfitLabel type="pollen" value={calcPollen(item.award)} />}
      buyersStyle={styles.buyers}
      onPress={openDetail}
    >
      {!!rivals && <Text style={styles.rivals}>{rivals}</Text>}
    </BannerCard>
  );
}

const TABS = ['店鋪精選', '主播動態'];
const SHOP = 0;

const Gap = () => <Divider height={20} />;

export default function LiveAnchorInfoScreen() {
  // Web pages pass all params as strings.
  const userId = numberOf(useParams('liveAnchorInfo')?.userId);
  // The same id in both services, whose records load independently.
  const ownIds = [useUserInfo().ID, useShopUserId()];
  const isAudience = userId !== undefined;
  const isOwn = !isAudience || ownIds.includes(userId);

  const [tab, setTab] = useState(SHOP);
  const products = useAnchorProducts(userId);
  const lives = useAnchorLives(userId);

  function removeDeleted(id: number) {
    lives.removeRows((live) => live.id === id);
    void lives.reload();
  }

  // Both tabs fill the same list, so the header stays where it is.
  const frame = {
    keepsPlace: true,
    ListHeaderComponent: (
      <>
        <AnchorHeader key={userId} userId={userId} isOwn={isOwn} onProductAdded={products.reload} />
        <TabBarSpace tabs={TABS} activeTab={tab} goToPage={setTab} textActiveStyle={{ fontWeight: 'bold' }} />
        <Gap />
      </>
    ),
    ItemSeparatorComponent: Gap,
    ListEmptyComponent: <LoadMoreView isNotMore />,
  };

  return (
    <PageView title={isOwn ? '我的店鋪' : 'TA的店鋪'}>
      {tab === SHOP ? (
        <FlatList
          {...frame}
          {...products.listProps}
          renderItem={({ item }) => <AnchorShopProductCard item={item} userId={userId} />}
        />
      ) : (
        <FlatList
          {...frame}
          {...lives.listProps}
          renderItem={({ item }) => (
            <AnchorStatusItem
              item={item}
              isAudience={isAudience}
              onOpen={() => openLive(item, { isAudience, isOwn, onDeleted: () => removeDeleted(item.id) })}
            />
          )}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  rivals: { fontSize: 22, color: '$BlackL' },
  buyers: { marginTop: 14, paddingTop: 20, borderTopWidth: 1, borderTopColor: '$Divider' },
});
