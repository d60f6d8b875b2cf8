import { Comment, episodeTarget, itemTarget } from '#/features/comments';
import { useCommentTotal } from '#/features/marks';
import { itemKey } from '#/store/itemKeys';
import type { FeedItem } from '../feedItem';
import { useSheetHeight } from './VideoBox';

interface VideoCommentsProps {
  video: FeedItem;
  visible: boolean;
  onQuickClose: () => void;
  onWriting: (isWriting: boolean) => void;
}

export function VideoComments({ video, ...sheet }: VideoCommentsProps) {
  return (
    <Comment
      {...sheet}
      target={video.shortPlay ? episodeTarget(video.id, video.videoId) : itemTarget(video.id)}
      authorId={video.userId}
      commentTotal={useCommentTotal(itemKey(video), video.commentCount)}
      commentContentHeight={useSheetHeight()}
    />
  );
}
