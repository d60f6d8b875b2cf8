import type { LiveFeedItem } from '#/features/liveRoom';
import { Still } from './Still';

export function LiveCover({ item }: { item: LiveFeedItem; height: number; isPlay: boolean }) {
  return <Still row={item} />;
}
