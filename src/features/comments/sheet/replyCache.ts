import { createPager } from '#/loading';
import type { CommentThread } from '#/net/contract/comments';
import { getComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { commentPages, idOf } from '../useCommentList';

const REPLIES_PER_PAGE = 5;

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
