import { type ComponentType, type ReactNode, useState } from 'react';
import type { Animated } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { windowWidth } from '#/utils/theme';

export interface ResultTab {
  title: string;
  List: ComponentType<{ keyword: string }>;
}

export interface TabBarState {
  tabs: string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The page position; between two whole numbers during a swipe. */
  scrollValue: Animated.AnimatedInterpolation<number>;
}

interface ResultPagerProps {
  tabs: readonly ResultTab[];
  keyword: string;
  /** A new value makes every list begin anew, at its top. */
  searchKey?: string | number;
  firstTab?: number;
  renderTabBar: (state: TabBarState) => ReactNode;
}

/** The lists of one keyword, side by side. All of them load at once, so a swipe finds the next one ready. */
export function ResultPager({ tabs, keyword, searchKey = keyword, firstTab = 0, renderTabBar }: ResultPagerProps) {
  const [index, setIndex] = useState(tabs[firstTab] ? firstTab : 0);
  const routes = tabs.map(({ title, List }) => ({ key: title, List }));
  const titles = tabs.map(({ title }) => title);
  return (
    <TabView
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      renderScene={({ route: { List } }) => <List key={searchKey} keyword={keyword} />}
      renderTabBar={({ position }) =>
        renderTabBar({ tabs: titles, activeTab: index, goToPage: setIndex, scrollValue: position })
      }
    />
  );
}
