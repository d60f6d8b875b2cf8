import type { ApiEnvelope } from '#/net/contract/call';
import type { CommentThread } from '#/net/contract/comments';
import * as older from '#/net/endpoints/older/comments';
import { HttpError } from '#/net/http';
import { dealWithReturnCode, isRefused } from '#/net/returnCodes';
import { SignedInElsewhereError } from '#/net/session';
import { emitEvent } from '#/platform/lifecycle/events';
import { ignoreError } from '#/platform/ignoreError';
import { useIsLogin } from '#/store/logins';
import { i18n } from '#/utils/i18n';
import { toNavigate } from '#/utils/navigation';
import { showToast } from '#/utils/toasts';
import { useCommentList } from './useCommentList';

/** Lets a success through; of any other answer the user hears first. */
async function accept<Answer extends ApiEnvelope>(request: Promise<Answer>, loginCodes: readonly number[] = []) {
  const answer = await request.catch((failure) => {
    if (failure instanceof SignedInElsewhereError) toNavigate('Login');
    throw failure;
  });
  if (!isRefused(answer)) return answer;
  const { Code = 0 } = answer;
  if (loginCodes.includes(Code)) toNavigate('Login');
  else showToast(dealWithReturnCode(Code));
  throw answer;
}

interface Options {
  enabled?: boolean;
  /** Further refusals of a new comment that lead to the sign-in. */
  loginCodes?: readonly number[];
  onPublished?: () => void;
}

/** The comments below an article, a video or another comment, and the way to add one. */
export function usePageComments(given: CommentThread, { enabled, loginCodes, onPublished }: Options = {}) {
  const thread = { CommentID: 0, ...given };
  const isLogin = useIsLogin();
  const list = useCommentList(
    thread,
    (page) => accept(older.getComments({ Condition: { UserID: 0, ...thread }, ...page })),
    enabled,
  );

  /** Answers whether the service has taken the text. */
  async function publish(Content: string) {
    if (!Content) showToast(i18n('publishTip'));
    else if (!isLogin) toNavigate('Login');
    else return send(Content);
    return false;
  }

  async function send(Content: string) {
    try {
      await accept(older.createComment({ Comment: { Content, Location: '', ...thread } }), loginCodes);
    } catch (failure) {
      if (failure instanceof HttpError) showToast('發布失敗，請稍後再試');
      ignoreError(failure);
      return false;
    }
    emitEvent('COMMENT_PUBLISHED', thread);
    onPublished?.();
    return true;
  }

  return { thread, list, publish };
}

export type PageComments = ReturnType<typeof usePageComments>;
