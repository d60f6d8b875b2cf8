import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabView } from 'react-native-tab-view';
import { Divider, PageView, TabBarScrollable } from '#/components';
import { HallFavorites } from './components/HallFavorites';
import { NewsFavorites } from './components/NewsFavorites';

const tabs = [
  { key: 'favorite', title: '收藏', List: NewsFavorites },
  { key: 'hall', title: '放映廳', List: HallFavorites },
];

/** What the user has collected: news and videos, and programmes of the screening hall. */
export default function FavoriteScreen() {
  const { bottom } = useSafeAreaInsets();
  const [index, setIndex] = useState(0);
  return (
    <PageView isWhite style={{ paddingBottom: bottom }} headerObj={{ centerComponent: { text: '我的收藏' } }}>
      <TabView
        lazy
        navigationState={{ index, routes: tabs }}
        onIndexChange={setIndex}
        renderScene={({ route: { List } }) => <List />}
        renderTabBar={({ position }) => (
          <>
            <TabBarScrollable
              tabs={tabs.map(({ title }) => title)}
              tabLength={tabs.length}
              activeTab={index}
              goToPage={setIndex}
              scrollValue={position}
            />
            <Divider height={10} />
          </>
        )}
      />
    </PageView>
  );
}
