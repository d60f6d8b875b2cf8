import { CommentContainer, type CommentContainerProps } from './CommentContainer';
import { WriteBar } from './WriteBar';

const INVITATION = '我來說兩句';

/** A comment bar without further buttons. */
export const TvCommentContainer = ({ placeholder = INVITATION, ...rest }: Omit<CommentContainerProps, 'children'>) => (
  <CommentContainer placeholder={placeholder} {...rest}>
    {(showContentInput) => <WriteBar invitation={INVITATION} onPress={showContentInput} />}
  </CommentContainer>
);
