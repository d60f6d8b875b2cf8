import type { Ref } from 'react';
import type { NewsCategory } from '#/net/contract/items';

const CONTENT = 1;

const BY_TYPE = { 2: 'activityLives', 3: 'liveSquare', 4: 'tv' } as const;
const BY_KIND = { 1: 'microHeadlines', 2: 'microVideos', 3: 'followed', 4: 'mixed', 6: 'hot' } as const;

type ChannelKind = (typeof BY_TYPE)[keyof typeof BY_TYPE] | (typeof BY_KIND)[keyof typeof BY_KIND] | 'plain';

/** What a channel shows; its requests and the layout of its page depend on it. */
export function kindOf({ CategoryType = 0, CategoryKind = 0 }: NewsCategory): ChannelKind {
  const kinds: Partial<Record<number, ChannelKind>> = CategoryType === CONTENT ? BY_KIND : BY_TYPE;
  return kinds[CategoryType === CONTENT ? CategoryKind : CategoryType] ?? 'plain';
}

export interface ChannelPageHandle {
  /** Scrolls to the top and reloads the page. */
  handleRefresh(): void;
  /** Switches the live channel to shopping lives. */
  handleGoProductLive?(): void;
}

export interface ChannelPageProps {
  ref?: Ref<ChannelPageHandle>;
  newsCategoryItem: NewsCategory;
  /** Called after a refresh with the number of new entries. */
  onRequestFinish: (count: number) => void;
}
