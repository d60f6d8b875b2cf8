import { modalRootSiblings } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { reportError } from '#/platform/reportError';
import type { FeedItem } from './feedItem';

export interface MicroVideoPlayOptions {
  /** The tapped video, which plays first. */
  item: ContentItem | FeedItem;
  /** Continues with recommended videos. */
  isRecommend?: boolean;
  /** Continues with videos of this author only. */
  userId?: number;
  /** Continues only with videos whose title contains this text. */
  title?: string;
  /** Plays only the tapped video. */
  isOne?: boolean;
}

/** Closes the overlay that was opened last, so that there is only one. */
let closeLast: (() => void) | undefined;

/** Plays a short video in an overlay. Its code is loaded on demand, as the lists of the first tab use this function. */
export function onViewMicroVideoPlay(options: MicroVideoPlayOptions) {
  import('./overlay/AnimatedMicroVideoPlay')
    .then(({ AnimatedMicroVideoPlay }) => {
      closeLast?.();
      closeLast = modalRootSiblings((close) => <AnimatedMicroVideoPlay {...options} onClose={close} />, 0);
    })
    .catch(reportError);
}
