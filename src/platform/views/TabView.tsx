import type { ReactNode } from 'react';
import {
  type Route,
  type SceneRendererProps,
  TabView as PackageTabView,
  type TabViewProps as PackageProps,
} from 'react-native-tab-view';

type SharedProps =
  | 'navigationState'
  | 'initialLayout'
  | 'lazyPreloadDistance'
  | 'swipeEnabled'
  | 'style'
  | 'onIndexChange'
  | 'onSwipeStart'
  | 'renderLazyPlaceholder';

/** The package's props that the browser's version has, too. */
export interface TabViewProps<Tab extends Route> extends Pick<PackageProps<Tab>, SharedProps> {
  /** Mounts a page when it first comes into view. Otherwise all are mounted right after the first one. */
  lazy?: boolean;
  renderScene: (page: { route: Tab }) => ReactNode;
  renderTabBar: (bar: Pick<SceneRendererProps, 'position'>) => ReactNode;
}

export const TabView: <Tab extends Route>(props: TabViewProps<Tab>) => ReactNode = PackageTabView;
