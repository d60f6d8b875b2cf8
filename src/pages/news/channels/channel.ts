import type { RefCallback } from 'react';
import type { NewsCategory } from '#/net/contract/items';

/** `mixed` is news with adverts and blocks in between, `plain` news alone. */
type ChannelKind =
  'activityLives' | 'liveSquare' | 'tv' | 'microHeadlines' | 'microVideos' | 'followed' | 'mixed' | 'hot' | 'plain';
type Kinds = Partial<Record<number, ChannelKind>>;

const CONTENT = 1;
const BY_TYPE: Kinds = { 2: 'activityLives', 3: 'liveSquare', 4: 'tv' };
const BY_KIND: Kinds = { 1: 'microHeadlines', 2: 'microVideos', 3: 'followed', 4: 'mixed', 6: 'hot' };

/** What a channel shows; its requests and the layout of its page depend on it. */
export const kindOf = ({ CategoryType = 0, CategoryKind = 0 }: NewsCategory) =>
  (CategoryType === CONTENT ? BY_KIND[CategoryKind] : BY_TYPE[CategoryType]) ?? 'plain';

export interface ChannelPageHandle {
  /** Scrolls to the top and reloads the page. */
  handleRefresh(): void;
  /** Switches the live channel to shopping lives. */
  handleGoProductLive?(): void;
}

export interface ChannelPageProps {
  ref?: RefCallback<ChannelPageHandle>;
  newsCategoryItem: NewsCategory;
  /** Called after a refresh with the number of entries. */
  onRequestFinish: (count: number) => void;
}
