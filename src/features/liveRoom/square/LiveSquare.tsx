import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { LoadMoreView, TitleTabs } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import type { LiveCategory } from '#/net/contract/liveRooms';
import { getLiveCategories } from '#/net/endpoints/live';
import { useRequest } from '#/loading';
import { themeMap } from '#/theme';
import { LIVE_KIND } from '../liveStatus';
import { CategoryChips } from './CategoryChips';
import { LiveSquareList, type LiveSquareListHandle, type ScrollListeners } from './LiveSquareList';
import { FOLLOWED, HOT, RECOMMENDED, SHOP_CATEGORY_ID, type SquareTab } from './squareQuery';

export interface LiveSquareHandle extends LiveSquareListHandle {
  /** Selects the category of lives that sell products, even before the categories have loaded. */
  handleGoProductLive(): void;
}

const TABS = [RECOMMENDED, HOT, FOLLOWED];
const TAB_TITLES = ['推薦', '熱門', '關註'];

const SHOP_CATEGORY: LiveCategory = {
  id: SHOP_CATEGORY_ID,
  name: '電商',
  extra: JSON.stringify({ images: `${buildConfig.OSS_PREFIX}/live_category/shop.png` }),
};

async function loadCategories() {
  const categories = await getLiveCategories({ query: { kind: LIVE_KIND.entertainment } });
  return Array.isArray(categories) ? [...categories, SHOP_CATEGORY] : [];
}

/** The page with live rooms in the news tab. */
export function LiveSquare({ ref, ...listeners }: ScrollListeners & { ref?: Ref<LiveSquareHandle> }) {
  const [type, setType] = useState<SquareTab>(RECOMMENDED);
  const [chosenId, setChosenId] = useState<number>();
  const { value: categories = [], hasFailed, reload } = useRequest(loadCategories);
  const categoryId = categories[0] && (chosenId ?? categories[0].id);
  const list = useRef<LiveSquareListHandle>(null);

  useImperativeHandle(ref, () => ({
    handleGoProductLive: () => setChosenId(SHOP_CATEGORY_ID),
    handleRefresh: () => list.current?.handleRefresh(),
  }));

  const header = (
    <>
      <TitleTabs
        label="直播"
        tabs={TAB_TITLES}
        activeTab={TABS.indexOf(type)}
        inactiveColor={themeMap.$BlackL}
        goToPage={(index) => setType(TABS[index]!)}
      />
      {type === FOLLOWED ? null : hasFailed ? (
        <LoadMoreView onRetry={reload} />
      ) : (
        <CategoryChips categories={categories} chosenId={categoryId} onChoose={setChosenId} />
      )}
    </>
  );
  return <LiveSquareList ref={list} type={type} categoryId={categoryId} header={header} {...listeners} />;
}
