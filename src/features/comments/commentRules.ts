import type { CommentRecord, CommentTarget } from '#/net/contract/comments';

const PROGRAMME = 5;
const ITEM = 6;
const NOT_LIKED = 1;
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

export const isLiked = ({ LightStatus }: CommentRecord) => LightStatus >= LIKED;

/** A like that is reported twice counts once. */
export function withLike(comment: CommentRecord, liked: boolean): CommentRecord {
  const step = Number(liked) - Number(isLiked(comment));
  return {
    ...comment,
    LightStatus: liked ? LIKED : NOT_LIKED,
    LightCount: Math.max(0, (comment.LightCount ?? 0) + step),
  };
}

export const withNewReply = (comment: CommentRecord) => ({ ...comment, CommentCount: (comment.CommentCount ?? 0) + 1 });

export const writerName = ({ User }: CommentRecord) => User?.NickName ?? '未命名';
