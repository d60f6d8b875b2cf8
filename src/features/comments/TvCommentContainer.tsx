import { CommentContainer, type CommentContainerProps } from './CommentContainer';
import { WriteBar, type WriteBarProps } from './WriteBar';

const INVITATION = '我來說兩句';

type TvCommentContainerProps = Omit<CommentContainerProps, 'children'> & Pick<WriteBarProps, 'color' | 'style'>;

/** A comment bar without further buttons. */
export const TvCommentContainer = ({ placeholder = INVITATION, color, style, ...rest }: TvCommentContainerProps) => (
  <CommentContainer placeholder={placeholder} {...rest}>
    {(showContentInput) => <WriteBar invitation={INVITATION} color={color} style={style} onPress={showContentInput} />}
  </CommentContainer>
);
