export { BottomCommentContainer } from './BottomCommentContainer';
export { CommentContainer } from './CommentContainer';
export { CommentItem } from './CommentItem';
export { CommentList, CommentsHeading } from './CommentList';
export { episodeTarget, itemTarget } from './commentRules';
export { Comment, type CommentHandle } from './sheet/Comment';
export { TvCommentContainer } from './TvCommentContainer';
export { useCommentChanges } from './useCommentList';
export { type PageComments, usePageComments } from './usePageComments';
