import type { ContentItem } from '#/net/contract/items';
import { toNavigate } from '#/utils/navigation';
import type { FeedItem } from './feedItem';

export interface MicroVideoPlayOptions {
  /** The tapped video, which plays first: as the service sent it, or as a feed's record. */
  item: ContentItem | FeedItem;
  /** The videos after it come from the recommender. */
  isRecommend?: boolean;
  /** Only videos of this author follow. */
  userId?: number;
  /** Only videos with these words in their title follow. */
  title?: string;
  /** No other video follows. */
  isOne?: boolean;
}

/** Plays a micro video above whatever screen is open. */
export function onViewMicroVideoPlay(options: MicroVideoPlayOptions) {
  toNavigate('MicroVideoAnimatePlay', options);
}
