import type { CommentRecord, NewComment } from '#/net/contract/comments';
import { getComments, handleCreateComment } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { type Deed, sendOnce } from '#/store/deeds';
import { store } from '#/store/store';
import { emitEvent } from '#/utils/appEvents';
import { idOf } from './useCommentList';

/** Number of comments searched for one whose answer was lost. It is high because the newest replies come last. */
const SEARCHED = 100;

/**
 * Publishes a comment, unless the last attempt has done so and only the answer was lost. `shown` are the comments on
 * the screen: only newer ones can be the result of that attempt.
 */
export async function commentOnce(Comment: NewComment, shown: readonly CommentRecord[]) {
  const { Content, TargetType, TargetID, VideoID, CommentID = 0 } = Comment;
  const writer = store.getState().omuReducer.userInfo.ID;
  const deed: Deed<number | undefined, number> = {
    key: `comment:${JSON.stringify(Comment)}`,
    about: Math.max(0, ...shown.map(idOf)),
    before: null,
    async read(newest) {
      const Condition = { TargetType, TargetID, VideoID, CommentID };
      const answer = await getComments({ body: { Condition, Offset: 1, Limit: SEARCHED }, showError: false });
      const isSent = (own: CommentRecord) => own.ID > newest && own.User?.UserID === writer && own.Content === Content;
      return expectSuccess(answer).CommentList?.find(isSent)?.ID;
    },
  };
  await sendOnce(deed, () => handleCreateComment({ body: { Comment }, showError: false }).then(expectSuccess));
  emitEvent('COMMENT_PUBLISHED', Comment);
}
