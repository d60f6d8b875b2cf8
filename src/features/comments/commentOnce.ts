import type { CommentRecord, NewComment } from '#/net/contract/comments';
import { getComments, handleCreateComment } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { type Deed, sendOnce } from '#/store/deeds';
import { store } from '#/store/store';
import { emitEvent } from '#/utils/appEvents';
import { CLOCK_ERROR, nowInSeconds } from '#/utils/time/time';
import { idOf } from './useCommentList';

/** Number of comments searched for one whose answer was lost. It is high because the newest replies come last. */
const SEARCHED = 100;

/**
 * Publishes a comment, unless the last attempt has done so and only the answer was lost. `shown` are the comments
 * loaded so far: only a newer one can come from that attempt. The time is compared as well, since `shown` is empty for
 * replies that were never expanded.
 */
export async function commentOnce(comment: NewComment, shown: readonly CommentRecord[]) {
  const { Content, TargetType, TargetID, VideoID, CommentID = 0 } = comment;
  const writerID = store.getState().omuReducer.userInfo.ID;
  const deed: Deed<number | undefined, unknown, { newest: number; since: number }> = {
    key: `comment:${JSON.stringify(comment)}`,
    isWork: true,
    // Stored with the attempt: after a restart, the next one still needs the values of then.
    before: { newest: Math.max(0, ...shown.map(idOf)), since: nowInSeconds() - CLOCK_ERROR },
    async read(_, { newest, since }) {
      const Condition = { TargetType, TargetID, VideoID, CommentID };
      const answer = await getComments({ body: { Condition, Offset: 1, Limit: SEARCHED }, showError: false });
      // A comment without a time counts as new, as its comparison is false.
      const isSent = ({ ID, CommentTime, User, Content: text }: CommentRecord) =>
        ID > newest && !(CommentTime < since) && User?.UserID === writerID && text === Content;
      return expectSuccess(answer).CommentList?.find(isSent)?.ID;
    },
  };
  await sendOnce(deed, () => handleCreateComment({ body: { Comment: comment }, showError: false }).then(expectSuccess));
  emitEvent('COMMENT_PUBLISHED', comment);
}
