import { modalRootSiblings } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { ignoreError } from '#/platform/ignoreError';
import type { FeedItem } from './feedItem';

export interface MicroVideoPlayOptions {
  /** The tapped video, which plays first. */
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

let closeLast: (() => void) | undefined;

/** Plays a micro video in an overlay. Its code is loaded on demand, as the lists of the first tab use this function. */
export function onViewMicroVideoPlay(options: MicroVideoPlayOptions) {
  import('./overlay/AnimatedMicroVideoPlay')
    .then(({ AnimatedMicroVideoPlay }) => {
      closeLast?.();
      closeLast = modalRootSiblings((close) => <AnimatedMicroVideoPlay {...options} onClose={close} />, 0);
    })
    .catch(ignoreError);
}
