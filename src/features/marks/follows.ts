import { postAttentionUser, postCancelAttentionUser, postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { LoginEndedError } from '#/net/session';
import { UncertainError, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { mark } from '#/store/slices/marksReducer';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { oneAtATime } from './oneAtATime';

/** Values of `AttentionStatus`; those above 2 also mean "followed". */
export const NOT_FOLLOWED = 1;
export const FOLLOWED = 2;

export interface FollowOptions {
  /** Kind of the account: 1 a person, 2 a self-media account. */
  Kind?: number | string;
  /** Called when the service has accepted the change; `follow` is true for a follow, false for an unfollow. */
  onDone?: (follow: boolean) => void;
  /** Handles a failure; by default it is shown. Not called if it stays unknown whether the change was made. */
  onFailed?: (follow: boolean, failure: unknown) => void;
}

/**
 * Follows or unfollows a person. All screens show the change once the service has accepted it. Never rejects. Ignored
 * while a change for the same person is pending, and when the last change was the same.
 */
export const changeFollow = (userId: number, follow: boolean, { Kind, onDone, onFailed }: FollowOptions = {}) =>
  oneAtATime(`user-${userId}`, async () => {
    // A button may not show the newest state yet.
    if (store.getState().marksReducer.userFollows[userId] === follow) return;
    const send = follow ? postAttentionUser : postCancelAttentionUser;
    const request = () => send({ body: { AttentionUserID: userId, Kind }, showError: false });
    async function look() {
      const { UserInfo } = await postGetHeadlineUserInfo({ body: { HeadlineUserID: userId }, showError: false });
      if (!UserInfo) return false;
      return UserInfo.AttentionStatus >= FOLLOWED === follow;
    }
    try {
      await withLookup(request, look);
    } catch (failure) {
      // An unknown result has its own message. After a logout, `tellFailure` shows none.
      if (failure instanceof UncertainError || failure instanceof LoginEndedError) return tellFailure(failure);
      return onFailed ? onFailed(follow, failure) : tellFailure(failure, '操作失敗');
    }
    store.dispatch(mark({ userFollows: { [userId]: follow } }));
    store.dispatch(reduxGetAttentions({ showError: false })).catch(reportError);
    onDone?.(follow);
  });
