export { countNewComment, useCommentTotal } from './commentTotals';
export { useFavorite, useRemovedMarks } from './useFavorite';
export type { FollowOptions } from './follows';
export { FOLLOWED, NOT_FOLLOWED, useFollow } from './useFollow';
export { LIKE, type Likeable, likeOfItem, UNLIKE, useLike } from './useLike';
