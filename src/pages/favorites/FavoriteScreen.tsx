import { Divider, PageView, TabBarScrollable, TabPager } from '#/components';
import { HallFavorites } from './components/HallFavorites';
import { NewsFavorites } from './components/NewsFavorites';

const tabs = [
  { title: '收藏', page: <NewsFavorites /> },
  { title: '放映廳', page: <HallFavorites /> },
];

/** The user's favourites: one tab for news and videos, one for films and TV. */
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
