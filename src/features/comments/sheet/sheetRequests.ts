import { attempt } from '#/net/attempt';
import type { CommentRecord, CommentThread, NewComment } from '#/net/contract/comments';
import { getComments, handleCreateComment } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { emitEvent } from '#/utils/appEvents';
import { createPager } from '#/loading';
import { commentOnce } from '../commentOnce';
import { commentPages, idOf } from '../useCommentList';

const REPLIES_PER_PAGE = 5;

/** Resolves with whether the comment was published; errors have been shown to the user. */
export async function publishComment(Comment: NewComment, shown: readonly CommentRecord[]) {
  const send = () => handleCreateComment({ body: { Comment } }).then(expectSuccess);
  const done = await attempt(() => commentOnce(Comment, shown, send), '發布失敗，請稍後再試');
  if (done) emitEvent('COMMENT_PUBLISHED', Comment);
  return !!done;
}

const createReplyPager = (Condition: CommentThread) =>
  createPager(
    commentPages((page) => getComments({ body: { Condition, ShowChildren: true, ...page } }).then(expectSuccess)),
    { pageSize: REPLIES_PER_PAGE, keyOf: idOf },
  );

/** Keeps the loaded replies of each comment while its row is not rendered. */
export function createReplyCache() {
  const pagers = new Map<number | undefined, ReturnType<typeof createReplyPager>>();
  return {
    pagerOf(thread: CommentThread) {
      const pager = pagers.get(thread.CommentID) ?? createReplyPager(thread);
      pagers.set(thread.CommentID, pager);
      return pager;
    },
    clear: () => pagers.clear(),
  };
}

export type ReplyCache = ReturnType<typeof createReplyCache>;
