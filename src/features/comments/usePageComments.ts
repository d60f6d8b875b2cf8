import { explainFailure, signInAgain } from '#/features/account';
import { toNavigate } from '#/navigation';
import type { CommentThread } from '#/net/contract/comments';
import { getComments } from '#/net/endpoints/comments';
import { useIsLogin } from '#/store/logins';
import { commentOnce } from './commentOnce';
import { useCommentList } from './useCommentList';

interface Options {
  enabled?: boolean;
  /** Additional error codes of publishing that open the sign-in. */
  loginCodes?: readonly number[];
  onPublished?: () => void;
}

/** Loads the comments below an article, a video or another comment, and publishes new ones. */
export function usePageComments(given: CommentThread, { enabled, loginCodes, onPublished }: Options = {}) {
  const thread = { CommentID: 0, ...given };
  const isLogin = useIsLogin();
  const list = useCommentList(
    thread,
    (page) => getComments({ body: { Condition: { UserID: 0, ...thread }, ...page } }).catch(signInAgain),
    enabled,
  );

  /** Resolves with whether the text was published. */
  async function publish(Content: string) {
    if (!isLogin) {
      toNavigate('Login');
      return false;
    }
    try {
      await commentOnce({ Content, Location: '', ...thread }, list.rows);
    } catch (failure) {
      explainFailure(failure, '發布失敗，請稍後再試', loginCodes);
      return false;
    }
    onPublished?.();
    return true;
  }

  return { thread, list, publish };
}

export type PageComments = ReturnType<typeof usePageComments>;
