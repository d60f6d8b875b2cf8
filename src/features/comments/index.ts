export { BottomCommentContainer } from './BottomCommentContainer';
export { CommentContainer } from './CommentContainer';
export { CommentItem } from './CommentItem';
export { CommentList, CommentsHeading } from './CommentList';
export { episodeTarget, itemTarget } from './commentRules';
export { Comment } from './sheet/Comment';
export { TvCommentContainer } from './TvCommentContainer';
export { usePageComments } from './usePageComments';
export { WriteBar } from './WriteBar';
