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
    // Requests within `quietly` are retried, since they also load the comment that the user has just published. Each try
    // needs a `quietly` of its own, as the outer one covers only what is sent at once.
    const answer = await (mayTell() ? load() : withRetry(() => quietly(load), LOOKUP));
    const { CommentList, TotalCount, TotalPage = 0 } = answer;
    return { rows: CommentList, total: TotalCount, isEnd: pageNo >= TotalPage };
  };

const threadKey = (thread: CommentThread) => `${targetKey(thread)}-${thread.CommentID ?? 0}`;

interface LoadedComments extends Pick<InfinityList<CommentRecord>, 'updateRows'> {
  reload: () => void;
  refresh: () => void;
}

/** Keeps loaded comments up to date when the user writes one on any screen, and after a login or logout. */
export function useThreadSync(thread: CommentThread, { updateRows, reload, refresh }: LoadedComments) {
  const onPublished = useEffectEvent((into: CommentThread) => {
    if (into.CommentID) updateRows(({ ID }) => ID === into.CommentID, withNewReply);
    if (threadKey(into) === threadKey(thread)) reload();
  });
  useEffect(() => onEvent('COMMENT_PUBLISHED', onPublished), []);

  // Each user has different likes. The service only toggles them, so pressing one that is not shown would remove it.
  // Therefore only the first page stays, loaded anew.
  const viewer = useViewer();
  useUpdateEffect(() => {
    updateRows(() => true, withoutLike);
    quietly(refresh);
  }, [viewer]);
}

/** Reloads comments after the user has published one. */
export async function showPublished(reload: () => Promise<false | void>) {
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
    reload: () => enabled && showPublished(list.reload),
    refresh: () => enabled && list.refresh(),
  });
  return list;
}
