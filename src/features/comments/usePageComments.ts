import type { ApiEnvelope } from '#/net/contract/call';
import type { CommentThread } from '#/net/contract/comments';
import * as older from '#/net/endpoints/older/comments';
import { isRefused, refusalMessage } from '#/net/returnCodes';
import { LoginEndedError, SignedInElsewhereError } from '#/net/session';
import { emitEvent } from '#/utils/appEvents';
import { ignoreError } from '#/platform/ignoreError';
import { useIsLogin } from '#/store/logins';
import { toNavigate } from '#/navigation';
import { showToast } from '#/utils/toasts';
import { useCommentList } from './useCommentList';

/** Lets a success through. */
async function accept<Answer extends ApiEnvelope>(request: Promise<Answer>) {
  const answer = await request.catch((failure) => {
    if (failure instanceof SignedInElsewhereError) toNavigate('Login');
    throw failure;
  });
  if (isRefused(answer)) throw answer;
  return answer;
}

interface Options {
  enabled?: boolean;
  /** Further refusals of a new comment that lead to the sign-in. */
  loginCodes?: readonly number[];
  onPublished?: () => void;
}

/** The comments below an article, a video or another comment, and the way to add one. */
export function usePageComments(given: CommentThread, { enabled, loginCodes = [], onPublished }: Options = {}) {
  const thread = { CommentID: 0, ...given };
  const isLogin = useIsLogin();
  const list = useCommentList(
    thread,
    (page) => accept(older.getComments({ Condition: { UserID: 0, ...thread }, ...page })),
    enabled,
  );

  /** Resolves with whether the text was published. */
  async function publish(Content: string) {
    if (!isLogin) toNavigate('Login');
    else return send(Content);
    return false;
  }

  async function send(Content: string) {
    try {
      await accept(older.createComment({ Comment: { Content, Location: '', ...thread } }));
    } catch (failure) {
      const refusal = failure as ApiEnvelope;
      if (refusal.Code && loginCodes.includes(refusal.Code)) toNavigate('Login');
      else if (!(failure instanceof LoginEndedError))
        showToast(refusal.Code ? refusalMessage(refusal) : '發布失敗，請稍後再試');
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
