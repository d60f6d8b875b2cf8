import { Comment, episodeTarget, itemTarget } from '#/features/comments';
import { itemKey } from '#/store/slices/microReducer';
import { useAppSelector } from '#/store/store';
import type { FeedItem } from '../feedItem';
import { useSheetHeight } from './VideoBox';

export const useCommentTotal = (video: FeedItem) =>
  useAppSelector(({ microReducer }) => microReducer.commentVideoItem[itemKey(video)]) ?? video.commentCount ?? 0;

interface VideoCommentsProps {
  video: FeedItem;
  visible: boolean;
  onQuickClose: () => void;
  onClose?: () => void;
  onWriting: (isWriting: boolean) => void;
}

export function VideoComments({ video, ...sheet }: VideoCommentsProps) {
  return (
    <Comment
      {...sheet}
      target={video.shortPlay ? episodeTarget(video.id, video.videoId) : itemTarget(video.id)}
      authorId={video.userId}
      commentTotal={useCommentTotal(video)}
      commentContentHeight={useSheetHeight()}
    />
  );
}
