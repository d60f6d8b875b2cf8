import { Divider, PageView, TabBarScrollable, TabPager } from '#/components';
import { HallFavorites } from './components/HallFavorites';
import { NewsFavorites } from './components/NewsFavorites';

const tabs = [
  { title: '收藏', page: <NewsFavorites /> },
  { title: '放映廳', page: <HallFavorites /> },
];

/** What the user has collected: news and videos, and programmes of the screening hall. */
export default function FavoriteScreen() {
  return (
    <PageView isWhite>
      <TabPager
        tabs={tabs}
        renderBar={(state) => (
          <>
            <TabBarScrollable {...state} tabLength={tabs.length} />
            <Divider height={10} />
          </>
        )}
      />
    </PageView>
  );
}
