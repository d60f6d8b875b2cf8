import { shareAndReport } from '#/features/sharing';
import { navigationRef, toPush } from '#/navigation';
import { classification } from '../classification';
import type { FeedItem } from '../feedItem';
import { onEngineMicroVideoRecommendation } from './reports';

/** Opens the author's profile. The pager of one author's videos (`pagerAuthor`) was opened there, and goes back. */
export function openAuthor({ userId }: FeedItem, pagerAuthor: number | undefined) {
  if (!userId) return;
  if (userId === pagerAuthor) navigationRef.goBack();
  else toPush('SelfMedia', { ID: userId, categoriesId: classification.microVideo });
}

export function shareVideo(video: FeedItem) {
  const { id, title, keywords, poster, shortPlay } = video;
  onEngineMicroVideoRecommendation(video, 'share');
  const content = { ID: id, title, desc: keywords || title, imgUrl: poster };
  return shareAndReport({ push: toPush }, content, { ItemType: shortPlay ? 'screen' : 'video' });
}
