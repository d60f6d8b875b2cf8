import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import type { Animated } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { windowWidth } from '#/theme';
import { TabBarSpace, type TabBarSpaceProps } from './TabBarSpace';

interface PagerTab {
  /** Has to be unique, as it is also the tab's key. */
  title: string;
  page: ReactNode;
}

/** What any of the kit's tab bars needs to follow the pages. */
export interface PagerBarState {
  tabs: string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The page position; between two whole numbers during a swipe. */
  scrollValue: Animated.AnimatedInterpolation<number>;
}

export interface TabPagerHandle {
  goToPage: (index: number) => void;
}

interface TabPagerProps {
  tabs: readonly PagerTab[];
  initialTab?: number;
  onTabChange?: (index: number) => void;
  canSwipe?: boolean;
  /** Mounts every page at once, so that a swipe finds the next one ready. */
  loadsAll?: boolean;
  /** Settings of the bar, which is a `TabBarSpace`. */
  bar?: Partial<TabBarSpaceProps>;
  /** Draws another bar, or more than a bar. */
  renderBar?: (state: PagerBarState) => ReactNode;
  ref?: Ref<TabPagerHandle>;
}

/** A tab bar with its pages side by side. A page is mounted when it is first shown, unless `loadsAll` is set, and then stays. */
export function TabPager({
  tabs,
  initialTab = 0,
  onTabChange,
  canSwipe = true,
  loadsAll = false,
  bar,
  renderBar = (state) => <TabBarSpace {...state} {...bar} />,
  ref,
}: TabPagerProps) {
  const [chosen, setChosen] = useState(initialTab);
  const index = Math.max(0, Math.min(chosen, tabs.length - 1));
  const goToPage = (next: number) => {
    if (next === index || !tabs[next]) return;
    setChosen(next);
    onTabChange?.(next);
  };
  useImperativeHandle(ref, () => ({ goToPage }));

  return (
    <TabView
      lazy={!loadsAll}
      swipeEnabled={canSwipe}
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes: tabs.map((tab) => ({ key: tab.title, tab })) }}
      onIndexChange={goToPage}
      renderScene={({ route }) => route.tab.page}
      renderTabBar={({ position }) =>
        renderBar({ tabs: tabs.map(({ title }) => title), activeTab: index, goToPage, scrollValue: position })
      }
    />
  );
}
