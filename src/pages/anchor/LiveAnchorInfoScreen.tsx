import { useState } from 'react';
import { Divider, FlatList, LoadMoreView, PageView, TabBarSpace } from '#/components';
import { useShopUserId } from '#/features/account';
import { useUserInfo } from '#/store/selectors';
import { useParams } from '#/navigation';
import { AnchorHeader } from './home/AnchorHeader';
import { AnchorShopProductCard } from './home/AnchorShopProductCard';
import { AnchorStatusItem } from './home/AnchorStatusItem';
import { useAnchorLives, useAnchorProducts } from './home/lists';
import { openLive } from './home/openLive';

const TABS = ['店鋪精選', '主播動態'];
const SHOP = 0;

const Gap = () => <Divider height={20} />;

export default function LiveAnchorInfoScreen() {
  const { userId } = useParams('liveAnchorInfo') ?? {};
  const shopId = useShopUserId();
  const mainId = useUserInfo().ID;
  const isAudience = userId !== undefined;
  const isOwn = !isAudience || userId === mainId || userId === shopId;

  const [tab, setTab] = useState(SHOP);
  const products = useAnchorProducts(userId);
  const lives = useAnchorLives(userId);

  function showDeleted(id: number) {
    lives.removeRows((live) => live.id === id);
    void lives.refresh();
  }

  // Both tabs fill the same list, so the header stays where it is.
  const frame = {
    keepsPlace: true,
    ListHeaderComponent: (
      <>
        <AnchorHeader key={userId} userId={userId} isOwn={isOwn} />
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
              onOpen={() => openLive(item, { isAudience, isOwn, onDeleted: () => showDeleted(item.id) })}
            />
          )}
        />
      )}
    </PageView>
  );
}
