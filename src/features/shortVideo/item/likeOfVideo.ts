import { LIKE, type Likeable, likeOfItem, UNLIKE } from '#/features/marks';
import * as older from '#/net/endpoints/older/hall';
import { episodeKey } from '#/store/itemKeys';
import type { FeedItem } from '../feedItem';

/** The like of a video; in a short play, of the current episode. */
export function likeOfVideo(video: FeedItem): Likeable {
  const { id, likeNum, likeType } = video;
  if (!video.shortPlay) return likeOfItem({ ID: id, LikeNum: likeNum, LikeType: likeType });
  const { videoId } = video;
  return {
    key: episodeKey(id, videoId),
    isLiked: likeType === LIKE,
    likeNum,
    send: (isLiked) => older.likeResource({ ResourceID: id, LikeType: isLiked ? LIKE : UNLIKE, VideoID: videoId }),
  };
}
