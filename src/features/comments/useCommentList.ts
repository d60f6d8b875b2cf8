import { useEffect, useEffectEvent } from 'react';
import { type FetchPage, type InfinityList, useInfinityList } from '#/loading';
import type { CommentCalls, CommentRecord, CommentThread } from '#/net/contract/comments';
import { useViewer } from '#/store/logins';
import { onEvent } from '#/utils/appEvents';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { targetKey, withNewReply, withoutLike } from './commentRules';

type GetComments = CommentCalls['/CommentHandler/GetComments'];

/** Requests a page of comments. Rejects after an error, which has been shown to the user. */
type AskPage = (page: { Offset: number; Limit: number }) => Promise<GetComments['answer']>;

export const idOf = ({ ID }: CommentRecord) => ID;

export const commentPages =
  (ask: AskPage): FetchPage<CommentRecord> =>
  async ({ query: { pageNo, pageSize } }) => {
    const { CommentList, TotalCount, TotalPage = 0 } = await ask({ Offset: pageNo, Limit: pageSize });
    return { rows: CommentList, total: TotalCount, isEnd: pageNo >= TotalPage };
  };

type OnChange = (ID: number, change: (comment: CommentRecord) => CommentRecord) => void;

/** Calls `onChange` whenever the user replies to a comment, on any screen. */
export function useCommentChanges(onChange: OnChange) {
  const change = useEffectEvent(onChange);
  useEffect(() => onEvent('COMMENT_PUBLISHED', ({ CommentID }) => CommentID && change(CommentID, withNewReply)), []);
}

const threadKey = (thread: CommentThread) => `${targetKey(thread)}-${thread.CommentID ?? 0}`;

interface LoadedComments extends Pick<InfinityList<CommentRecord>, 'updateRows'> {
  reload?: () => void;
  refresh: () => void;
}

/** Keeps loaded comments up to date when the user writes one on any screen, and after a login or logout. */
export function useThreadSync(thread: CommentThread, { updateRows, reload, refresh }: LoadedComments) {
  useCommentChanges((ID, change) => updateRows((row) => row.ID === ID, change));
  const onPublished = useEffectEvent((into: CommentThread) => threadKey(into) === threadKey(thread) && reload?.());
  useEffect(() => onEvent('COMMENT_PUBLISHED', onPublished), []);

  // Each user has different likes, and pressing a like that is not shown would remove it. So the list starts again from
  // its first page.
  const viewer = useViewer();
  useUpdateEffect(() => {
    updateRows(() => true, withoutLike);
    refresh();
  }, [viewer]);
}

/** Loads the comments of a target, or the replies to one of them, page by page. */
export function useCommentList(thread: CommentThread, ask: AskPage, enabled = true) {
  const list = useInfinityList(commentPages(ask), { key: threadKey(thread), keyOf: idOf, enabled });
  useThreadSync(thread, {
    updateRows: list.updateRows,
    reload: () => enabled && list.reload(),
    refresh: () => enabled && list.refresh(),
  });
  return list;
}
