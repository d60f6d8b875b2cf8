import type { ComponentType, ReactNode } from 'react';
import { type PagerBarState, TabPager } from '#/components';

export interface ResultTab {
  title: string;
  List: ComponentType<{ keyword: string }>;
}

interface SearchResultTabsProps {
  tabs: readonly ResultTab[];
  keyword: string;
  /** A new value makes every list begin anew, at its top. */
  searchKey?: string | number;
  firstTab?: number;
  renderBar: (state: PagerBarState) => ReactNode;
}

/** The lists of one keyword, side by side. */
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
