export { countNewComment, useCommentTotal } from './commentTotals';
export { IpItem } from './IpItem';
export { PrivateModal, type PrivateModalHandle } from './PrivateModal';
export { useFavorite, useRemovedMarks } from './useFavorite';
export { FOLLOWED, NOT_FOLLOWED, useFollow } from './useFollow';
export { LIKE, type Likeable, likeOfItem, UNLIKE, useLike } from './useLike';
