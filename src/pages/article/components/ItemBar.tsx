import { BottomCommentContainer, CommentContainer } from '#/features/comments';
import type { ItemPage } from '../useItemPage';

interface ItemBarProps {
  page: ItemPage;
  /** The comment button was pressed. */
  onComments: () => void;
  /** Brings the newest comments into view. */
  onPublished: () => void;
}

/** The bottom edge of an item's page. */
export function ItemBar({ page: { actions, comments }, onComments, onPublished }: ItemBarProps) {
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
          commentTotalCount={comments.list.total}
          showContentInput={showContentInput}
          goToComments={onComments}
        />
      )}
    </CommentContainer>
  );
}
