import type { Likeable } from '#/features/marks';
import type { CommentRecord, CommentTarget } from '#/net/contract/comments';
import { itemKey, programmeKey } from '#/store/itemKeys';

const PROGRAMME = 5;
const ITEM = 6;

const NOT_LIKED = 1;
const LIKED = 2;

export const itemTarget = (TargetID: number | string): CommentTarget => ({ TargetType: ITEM, TargetID });

/** The target of comments on an episode or, without a `VideoID`, on the whole programme. */
export const episodeTarget = (TargetID: number, VideoID: number | undefined): CommentTarget => ({
  TargetType: PROGRAMME,
  TargetID,
  VideoID,
});

export const targetKey = ({ TargetType, TargetID, VideoID = 0 }: CommentTarget) =>
  `${TargetType}-${TargetID}-${VideoID}`;

/** Key of a target's comment count in the store. */
export const totalKey = ({ TargetType, TargetID, VideoID: videoId }: CommentTarget) =>
  TargetType === PROGRAMME && videoId === undefined
    ? programmeKey(Number(TargetID))
    : itemKey({ id: Number(TargetID), videoId });

/** `send` is the same for a like and its removal, as the service only toggles the like. */
export const likeOfComment = ({ ID, LightStatus, LightCount }: CommentRecord, send: Likeable['send']): Likeable => ({
  key: `comment-${ID}`,
  isLiked: LightStatus >= LIKED,
  likeNum: LightCount,
  send,
});

export const withNewReply = (comment: CommentRecord) => ({ ...comment, CommentCount: (comment.CommentCount ?? 0) + 1 });

export const withoutLike = (comment: CommentRecord) => ({ ...comment, LightStatus: NOT_LIKED });

export const writerName = ({ User }: CommentRecord) => User?.NickName ?? '未命名';
