import { useEffect, useEffectEvent } from 'react';
import { type FetchPage, type InfinityList, useInfinityList } from '#/loading';
import { frontRoute } from '#/navigation';
import type { CommentCalls, CommentRecord, CommentThread } from '#/net/contract/comments';
import { currentLogin } from '#/net/session';
import { LOOKUP, withRetry } from '#/net/withRetry';
import { useViewer } from '#/store/logins';
import { onEvent } from '#/utils/appEvents';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { mayTell, notices, quietly } from '#/utils/notices';
import { targetKey, withNewReply, withoutLike } from './commentRules';

type GetComments = CommentCalls['/CommentHandler/GetComments'];

/** Requests a page of comments. Rejects after an error, which has been shown to the user, except within `quietly`. */
type AskPage = (page: { Offset: number; Limit: number }) => Promise<GetComments['answer']>;

export const idOf = ({ ID }: CommentRecord) => ID;

export const commentPages =
  (ask: AskPage): FetchPage<CommentRecord> =>
  async ({ query: { pageNo, pageSize } }) => {
    const load = () => ask({ Offset: pageNo, Limit: pageSize });
    // Quiet requests are retried, as one of them loads the comment that the user has just published. Later attempts are
    // sent after the caller's `quietly` has ended, so each has its own.
    const answer = await (mayTell() ? load() : withRetry(() => quietly(load), LOOKUP));
    const { CommentList, TotalCount, TotalPage = 0 } = answer;
    return { rows: CommentList, total: TotalCount, isEnd: pageNo >= TotalPage };
  };

const threadKey = (thread: CommentThread) => `${targetKey(thread)}-${thread.CommentID ?? 0}`;

interface ThreadHandlers extends Pick<InfinityList<CommentRecord>, 'updateRows'> {
  onPublished: () => void;
  refresh: () => void;
}

/** Keeps comments up to date: calls `onPublished` when the user has written in this thread, `refresh` for a new user. */
export function useThreadSync(thread: CommentThread, { updateRows, onPublished, refresh }: ThreadHandlers) {
  const handlePublished = useEffectEvent((into: CommentThread) => {
    if (into.CommentID) updateRows(({ ID }) => ID === into.CommentID, withNewReply);
    if (threadKey(into) === threadKey(thread)) onPublished();
  });
  useEffect(() => onEvent('COMMENT_PUBLISHED', handlePublished), []);

  // Hides the last user's likes at once, then loads this user's. `reload` would keep the rows of later pages, where a
  // press would remove a like that is not shown, as the service only toggles likes.
  const viewer = useViewer();
  useUpdateEffect(() => {
    updateRows(() => true, withoutLike);
    quietly(refresh);
  }, [viewer]);
}

/** Reloads comments after the user has published one. `reload` resolves with `false` if it has failed. */
export async function reloadAfterPublishing(reload: () => Promise<false | void>) {
  const login = currentLogin();
  const screen = frontRoute()?.key;
  const hasFailed = (await quietly(reload)) === false;
  // Without this message, users who do not see their comment would write it again. It is shown on the same screen only.
  if (hasFailed && login.isCurrent() && frontRoute()?.key === screen)
    notices.showError('評論已發佈，列表加載失敗，請稍後再試');
}

/** Loads the comments of a target, or the replies to one of them, page by page. */
export function useCommentList(thread: CommentThread, ask: AskPage, enabled = true) {
  const list = useInfinityList(commentPages(ask), { key: threadKey(thread), keyOf: idOf, enabled });
  useThreadSync(thread, {
    updateRows: list.updateRows,
    onPublished: () => enabled && reloadAfterPublishing(list.reload),
    refresh: () => enabled && list.refresh(),
  });
  return list;
}
