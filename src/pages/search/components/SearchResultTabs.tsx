import type { ComponentType, ReactNode } from 'react';
import { type PagerBarState, TabPager } from '#/components';

export interface ResultTab {
  title: string;
  List: ComponentType<{ keyWord: string }>;
}

interface SearchResultTabsProps {
  tabs: readonly ResultTab[];
  keyWord: string;
  /** A new key loads all lists anew. */
  searchKey?: string | number;
  selectIndex?: number;
  renderBar: (state: PagerBarState) => ReactNode;
}

export const SearchResultTabs = ({
  tabs,
  keyWord,
  searchKey = keyWord,
  selectIndex,
  renderBar,
}: SearchResultTabsProps) => (
  <TabPager
    loadsAll
    tabs={tabs.map(({ title, List }) => ({ title, page: <List key={searchKey} keyWord={keyWord} /> }))}
    initialTab={selectIndex}
    renderBar={renderBar}
  />
);
