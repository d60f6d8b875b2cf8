import type { Likeable } from '#/features/marks';
import type { CommentRecord, CommentTarget } from '#/net/contract/comments';
import { itemKey, programmeKey } from '#/store/slices/microReducer';

const PROGRAMME = 5;
const ITEM = 6;
const LIKED = 2;

export const itemTarget = (TargetID: number | string): CommentTarget => ({ TargetType: ITEM, TargetID });

/** One episode of a short play or of another programme of the hall. */
export const episodeTarget = (TargetID: number, VideoID: number | undefined): CommentTarget => ({
  TargetType: PROGRAMME,
  TargetID,
  VideoID,
});

export const targetKey = ({ TargetType, TargetID, VideoID = 0 }: CommentTarget) =>
  `${TargetType}-${TargetID}-${VideoID}`;

/** Under which the store counts the comments of a target. */
export const totalKey = ({ TargetType, TargetID, VideoID: videoId }: CommentTarget) =>
  TargetType === PROGRAMME && videoId === undefined
    ? programmeKey(Number(TargetID))
    : itemKey({ id: Number(TargetID), videoId });

/** One request both likes a comment and takes the like back. */
export const likeOfComment = ({ ID, LightStatus, LightCount }: CommentRecord, send: Likeable['send']): Likeable => ({
  key: `comment-${ID}`,
  isLiked: LightStatus >= LIKED,
  likeNum: LightCount,
  send,
});

export const withNewReply = (comment: CommentRecord) => ({ ...comment, CommentCount: (comment.CommentCount ?? 0) + 1 });

export const writerName = ({ User }: CommentRecord) => User?.NickName ?? '未命名';
