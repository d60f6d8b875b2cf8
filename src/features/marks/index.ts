export { countNewComment, useCommentTotal } from './commentTotals';
export { useFavorite } from './useFavorite';
export { FOLLOWED, type FollowOptions, NOT_FOLLOWED } from './follows';
export { useFollow } from './useFollow';
export { LIKE, type Likeable, likeOfItem, UNLIKE, useLike } from './useLike';
export { useRemovedMarks } from './useRemovedMarks';
