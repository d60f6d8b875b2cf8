import { BottomCommentContainer, CommentContainer } from '#/features/comments';
import { toNavigate } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import type { ItemPage } from '../useItemPage';

interface ItemBarProps {
  page: ItemPage;
  /** Called when the comment button is pressed. */
  onComments: () => void;
  /** Called after a comment was published, to scroll to it. */
  onPublished: () => void;
}

/** The bar at the bottom of an item's page, with the comment box. Headlines have no favourite or share button there. */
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
          goToComents={onComments}
        />
      )}
    </CommentContainer>
  );
}
