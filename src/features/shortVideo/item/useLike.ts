import { likeItem } from '#/net/endpoints/items';
import * as older from '#/net/endpoints/older/hall';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { setVideoLikeNumType, itemKey } from '#/store/slices/microReducer';
import { useIsLogin } from '#/store/logins';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { toNavigate } from '#/navigation';
import type { FeedItem } from '../feedItem';

const sendLike = (video: FeedItem, LikeType: 1 | 2) =>
  video.shortPlay
    ? older.likeResource({ ResourceID: video.id, LikeType, VideoID: video.videoId })
    : likeItem({ body: { ItemID: video.id, LikeType }, showError: false });

/** The like of a video or an episode. It changes when the service has confirmed it. */
export function useLike(video: FeedItem) {
  const dispatch = useAppDispatch();
  const key = itemKey(video);
  const isLogin = useIsLogin();
  const stored = useAppSelector(({ microReducer }) => microReducer.likeNumAndTypes[key]);
  const likeNum = stored?.likeNum ?? video.likeNum ?? 0;
  const isLiked = isLogin && (stored?.likeType ?? video.likeType === 1);

  function handleLike() {
    if (!isLogin) return toNavigate('Login');
    const changed = { likeType: !isLiked, likeNum: Math.max(likeNum + (isLiked ? -1 : 1), 0) };
    sendLike(video, isLiked ? 2 : 1)
      .then(expectSuccess)
      .then(() => dispatch(setVideoLikeNumType({ [key]: changed })))
      .catch(ignoreError);
  }

  /** A double click only likes, and never takes a like back. */
  function handleDoubleClick() {
    if (!isLiked) handleLike();
  }

  return { isLiked, likeNum, handleLike, handleDoubleClick };
}
