import { CommentContainer, type CommentContainerProps } from './CommentContainer';
import { WriteBar } from './WriteBar';

const INVITATION = '我來說兩句';

/** A bottom edge that offers nothing but writing: the field, and in its place the box that opens it. */
export const TvCommentContainer = ({ placeholder = INVITATION, ...rest }: Omit<CommentContainerProps, 'children'>) => (
  <CommentContainer placeholder={placeholder} {...rest}>
    {(showContentInput) => <WriteBar invitation={INVITATION} onPress={showContentInput} />}
  </CommentContainer>
);
