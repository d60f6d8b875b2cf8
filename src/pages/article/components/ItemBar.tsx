import { BottomCommentContainer, CommentContainer } from '#/features/comments';
import { toNavigate } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import type { ItemPage } from '../useItemPage';

interface ItemBarProps {
  page: ItemPage;
  onComments: () => void;
  onPublished: () => void;
}

/**
 * The bar at the bottom of an item's page, with the comment box. For headlines it has no share button, which is in their
 * header, and a favourite button only for those loaded as favourites, as there is no other way to remove them.
 */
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
          handleFavorite={isHeadline && !item?.CollectType ? undefined : actions.handleFavorite}
          handleShare={isHeadline ? undefined : actions.handleShare}
          commentTotalCount={comments.list.total ?? item?.CommentCount}
          // Below other items, guests may write first, and sign in to publish.
          showContentInput={isHeadline && !isLogin ? () => toNavigate('Login') : showContentInput}
          goToComents={onComments}
        />
      )}
    </CommentContainer>
  );
}
