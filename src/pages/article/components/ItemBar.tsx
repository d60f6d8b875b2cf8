import { BottomCommentContainer, CommentContainer } from '#/features/comments';
import { useIsLogin } from '#/store/logins';
import { toNavigate } from '#/navigation';
import type { ItemPage } from '../useItemPage';

interface ItemBarProps {
  page: ItemPage;
  /** The comment button was pressed. */
  onComments: () => void;
  /** Brings the newest comments into view. */
  onPublished: () => void;
}

/** The bottom edge of an item's page. A headline has neither favourite nor share there, and asks who writes first. */
export function ItemBar({ page: { subject, item, actions, comments }, onComments, onPublished }: ItemBarProps) {
  const isLogin = useIsLogin();
  const isHeadline = subject.ItemType === 'microNews';

  async function publish(text: string) {
    const isPublished = await comments.publish(text);
    if (isPublished) onPublished();
    return isPublished;
  }

  return (
    <CommentContainer onPublish={publish}>
      {(showContentInput) => (
        <BottomCommentContainer
          {...actions}
          {...(isHeadline && { handleFavorite: undefined, handleShare: undefined })}
          commentTotalCount={comments.list.total ?? item?.CommentCount}
          showContentInput={isHeadline && !isLogin ? () => toNavigate('Login') : showContentInput}
          goToComments={onComments}
        />
      )}
    </CommentContainer>
  );
}
