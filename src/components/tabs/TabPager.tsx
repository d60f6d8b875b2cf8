import { type ReactNode, type Ref, use, useImperativeHandle, useState } from 'react';
import type { Animated } from 'react-native';
import { clipped } from '#/platform/views/offscreenStyles';
import { TabView } from '#/platform/views/TabView';
import { windowWidth } from '#/theme';
import { MayLoadPictures } from '../images/Image';
import { TakesPresses } from '../pressables/pressRules';
import { TabBarSpace, type TabBarSpaceProps } from './TabBarSpace';

interface PagerTab {
  /** The tab's label, which is also its React key and so has to be unique. */
  title: string;
  page: ReactNode;
}

/** State of the pager for its tab bar. */
export interface PagerBarState {
  tabs: string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The pager's position; fractional during a swipe. */
  scrollValue: Animated.AnimatedInterpolation<number>;
}

export type TabPagerHandle = Pick<PagerBarState, 'goToPage'>;

interface TabPagerProps {
  tabs: readonly PagerTab[];
  initialTab?: number;
  onTabChange?: (index: number) => void;
  /** `false` also makes inactive pages ignore late presses, which otherwise count; see docs/money.md. */
  canSwipe?: boolean;
  /** Mounts all pages at once, so that a swipe finds the next one ready. A page's pictures load once it is in sight. */
  loadsAll?: boolean;
  /** Props of the default bar, a `TabBarSpace`. */
  bar?: TabBarSpaceProps;
  /** Renders another bar instead of the default `TabBarSpace`. */
  renderBar?: (state: PagerBarState) => ReactNode;
  ref?: Ref<TabPagerHandle>;
}

/** A tab bar with swipeable pages. They are mounted when first shown, or at once with `loadsAll`, and stay mounted. */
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
  // Stays in range when tabs are removed.
  const index = Math.max(0, Math.min(chosen, tabs.length - 1));
  const titleAt = (page: number) => tabs[page]?.title;
  /** Titles of the pages that have been in sight. With `loadsAll`, the pictures of the others do not load yet. */
  const [seen, setSeen] = useState<readonly string[]>([]);
  const noteSeen = (page: number) => {
    const title = titleAt(page);
    if (title !== undefined && !seen.includes(title)) setSeen((titles) => [...titles, title]);
  };
  noteSeen(index);
  const mayLoad = use(MayLoadPictures);
  const goToPage = (next: number) => {
    if (next === index || !tabs[next]) return;
    setChosen(next);
    onTabChange?.(next);
  };
  useImperativeHandle(ref, () => ({ goToPage }));

  return (
    <TabView
      lazy={!loadsAll}
      style={clipped}
      swipeEnabled={canSwipe}
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes: tabs.map((tab) => ({ key: tab.title, tab })) }}
      onIndexChange={goToPage}
      // A swipe already shows the pages beside the current one.
      onSwipeStart={() => {
        noteSeen(index - 1);
        noteSeen(index + 1);
      }}
      renderScene={({ route }) => (
        <MayLoadPictures value={mayLoad && (!loadsAll || seen.includes(route.key))}>
          <TakesPresses value={canSwipe || route.key === titleAt(index)}>{route.tab.page}</TakesPresses>
        </MayLoadPictures>
      )}
      renderTabBar={({ position }) =>
        renderBar({ tabs: tabs.map(({ title }) => title), activeTab: index, goToPage, scrollValue: position })
      }
    />
  );
}
