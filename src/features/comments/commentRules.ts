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

/** A like that is told twice counts once. */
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

/** Each unit with the number of them that makes the next. */
const TIME_UNITS = [
  ['秒', 60],
  ['分鐘', 60],
  ['小時', 24],
  ['天', 7],
  ['周', 365 / 12 / 7],
  ['個月', 12],
] as const;

/** How far a time in epoch seconds is from now, in the largest unit that fits. */
export function timeFromNow(seconds = 0, now = Date.now() / 1000) {
  const isPast = seconds <= now;
  const told = (amount: number, unit: string) => `${Math.floor(amount)} ${unit}${isPast ? '前' : '後'}`;
  let amount = Math.abs(now - seconds);
  if (amount < 10) return isPast ? '剛剛' : '片刻後';
  for (const [unit, next] of TIME_UNITS) {
    if (amount < next) return told(amount, unit);
    amount /= next;
  }
  return told(amount, '年');
}
