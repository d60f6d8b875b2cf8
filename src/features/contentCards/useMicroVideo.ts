import type { ContentItem } from '#/net/contract/items';
import { itemKey } from '#/store/slices/microReducer';
import { useAppSelector } from '#/store/store';
import { LIKED, NOT_LIKED } from './itemChanges';

/** A micro video with its likes and comments of now, which its player keeps in the store. */
export function useMicroVideo(item: ContentItem): ContentItem {
  const key = itemKey({ id: item.ID });
  const likes = useAppSelector(({ microReducer }) => microReducer.likeNumAndTypes[key]);
  const comments = useAppSelector(({ microReducer }) => microReducer.commentVideoItem[key]);
  return {
    ...item,
    CommentCount: comments || item.CommentCount,
    ...(likes && { LikeNum: likes.likeNum, LikeType: likes.likeType ? LIKED : NOT_LIKED }),
  };
}
