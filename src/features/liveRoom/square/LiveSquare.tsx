import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { FlatList, type ListHandle, LoadMoreView, TitleTabs } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useShopUserId } from '#/features/account';
import { STILL_LOADING, useHaveArrived, useInfinityList, useRequest } from '#/loading';
import type { LiveCategory, LiveFilter } from '#/net/contract/liveRooms';
import { getLiveCategories, getLivePlayer, getLivePlayerFollowLive } from '#/net/endpoints/live';
import { themeMap } from '#/theme';
import { LiveRoomCard } from '../cards/LiveRoomCard';
import { LIVE_KIND } from '../liveStatus';
import { CategoryChips } from './CategoryChips';

type SquareTab = { title: string } & Pick<LiveFilter, 'focus'>;

const RECOMMENDED: SquareTab = { title: '推薦', focus: 1 };
const HOT: SquareTab = { title: '熱門', focus: 2 };
/** Lives of followed anchors, which have an endpoint of their own. */
const FOLLOWED: SquareTab = { title: '關註' };
const TABS = [RECOMMENDED, HOT, FOLLOWED];

/** A category added by the app, with all lives that sell products. */
const SHOP_CATEGORY: LiveCategory = {
  id: 0,
  name: '電商',
  extra: JSON.stringify({ images: `${buildConfig.OSS_PREFIX}/live_category/shop.png` }),
};

interface LiveSquareListHandle {
  /** Reloads the first page and scrolls to the top. */
  handleRefresh(): void;
}

type ScrollListeners = Pick<ScrollViewProps, 'onScroll' | 'onScrollBeginDrag'>;

interface LiveSquareListProps extends ScrollListeners {
  tab: SquareTab;
  categoryId: number | undefined;
  /** Whether the categories are still loading. No rooms are shown before, as the first category selects others. */
  awaitsCategories: boolean;
  header: ReactElement;
  ref?: Ref<LiveSquareListHandle>;
}

function LiveSquareList({ tab, categoryId, awaitsCategories, header, ref, ...listeners }: LiveSquareListProps) {
  const viewerId = useShopUserId();
  const isFollowed = tab === FOLLOWED;
  const category =
    categoryId === SHOP_CATEGORY.id ? { kind: LIVE_KIND.shop } : { kind: LIVE_KIND.entertainment, categoryId };
  const filter = { focus: tab.focus, ...category };
  const rooms = useInfinityList(
    async ({ query }) => {
      const answer = isFollowed
        ? getLivePlayerFollowLive({ query })
        : getLivePlayer({ query: { ...query, ...filter } });
      return (await answer).data;
    },
    { key: isFollowed ? { viewerId } : filter, keyOf: (room) => room.id },
  );
  const list = useRef<ListHandle>(null);

  useImperativeHandle(ref, () => ({
    handleRefresh() {
      void rooms.refresh();
      list.current?.scrollToOffset({ offset: 0, animated: false });
    },
  }));

  return (
    <FlatList
      ref={list}
      {...rooms.listProps}
      {...(awaitsCategories && STILL_LOADING)}
      {...listeners}
      endsWhenEmpty
      keepsPlace
      numColumns={2}
      ListHeaderComponent={header}
      renderItem={({ item }) => <LiveRoomCard item={item} />}
    />
  );
}

interface LiveSquareHandle extends LiveSquareListHandle {
  /** Selects the category of lives that sell products, even before the categories have loaded. */
  handleGoProductLive(): void;
}

async function loadCategories() {
  const categories = await getLiveCategories({ query: { kind: LIVE_KIND.entertainment } });
  return [...categories, SHOP_CATEGORY];
}

/** The page with live rooms in the news tab. */
export function LiveSquare({ ref, ...listeners }: ScrollListeners & { ref?: Ref<LiveSquareHandle> }) {
  const [tab, setTab] = useState(RECOMMENDED);
  const [chosenId, setChosenId] = useState<number>();
  const request = useRequest(loadCategories);
  const { value: categories = [], hasFailed, reload } = request;
  const haveCategoriesArrived = useHaveArrived([request]);
  // Without categories, as after a failure, all entertainment rooms are shown, whatever was chosen.
  const categoryId = categories[0] && (chosenId ?? categories[0].id);
  const list = useRef<LiveSquareListHandle>(null);

  useImperativeHandle(ref, () => ({
    handleGoProductLive() {
      setTab((now) => (now === FOLLOWED ? RECOMMENDED : now));
      setChosenId(SHOP_CATEGORY.id);
    },
    handleRefresh: () => list.current?.handleRefresh(),
  }));

  const header = (
    <>
      <TitleTabs
        label="直播"
        tabs={TABS.map(({ title }) => title)}
        activeTab={TABS.indexOf(tab)}
        inactiveColor={themeMap.$BlackL}
        goToPage={(index) => setTab(TABS[index]!)}
      />
      {tab !== FOLLOWED && hasFailed && <LoadMoreView onRetry={reload} />}
      {tab !== FOLLOWED && !hasFailed && (
        <CategoryChips categories={categories} chosenId={categoryId} onChoose={setChosenId} />
      )}
    </>
  );
  return (
    <LiveSquareList
      ref={list}
      tab={tab}
      categoryId={categoryId}
      awaitsCategories={tab !== FOLLOWED && !haveCategoriesArrived}
      header={header}
      {...listeners}
    />
  );
}
