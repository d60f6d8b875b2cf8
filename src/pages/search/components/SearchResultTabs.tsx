import type { ComponentType, ReactNode } from 'react';
import { type PagerBarState, TabPager } from '#/components';

export interface ResultTab {
  title: string;
  List: ComponentType<{ keyword: string }>;
}

interface SearchResultTabsProps {
  tabs: readonly ResultTab[];
  keyword: string;
  /** Changing this key resets all lists. */
  searchKey?: string | number;
  firstTab?: number;
  renderBar: (state: PagerBarState) => ReactNode;
}

/** The search results in tabs. */
export const SearchResultTabs = ({
  tabs,
  keyword,
  searchKey = keyword,
  firstTab,
  renderBar,
}: SearchResultTabsProps) => (
  <TabPager
    loadsAll
    tabs={tabs.map(({ title, List }) => ({ title, page: <List key={searchKey} keyword={keyword} /> }))}
    initialTab={firstTab}
    renderBar={renderBar}
  />
);
