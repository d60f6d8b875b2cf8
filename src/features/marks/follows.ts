import { postAttentionUser, postCancelAttentionUser } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { mark } from '#/store/slices/marksReducer';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { oneAtATime } from './oneAtATime';

export interface FollowOptions {
  /** Kind of the account: 1 a person, 2 a self-media account; optional. */
  Kind?: number | string;
  /** Called when the service has accepted the change; `follow` is true for a follow, false for an unfollow. */
  onDone?: (follow: boolean) => void;
  /** Handles an error; by default it is shown to the user. */
  onFailed?: (follow: boolean, failure: unknown) => void;
}

const tell = (_: boolean, failure: unknown) => tellFailure(failure, '操作失敗');

/**
 * Follows or unfollows a person. All screens show the change once the service has accepted it. Never rejects. Ignored
 * while a change for the same person is pending, and when the last change was the same.
 */
export const changeFollow = (userId: number, follow: boolean, { Kind, onDone, onFailed = tell }: FollowOptions = {}) =>
  oneAtATime(`user-${userId}`, async () => {
    if (store.getState().marksReducer.userFollows[userId] === follow) return;
    const send = follow ? postAttentionUser : postCancelAttentionUser;
    try {
      expectSuccess(await send({ body: { AttentionUserID: userId, Kind }, showError: false }));
    } catch (failure) {
      return onFailed(follow, failure);
    }
    store.dispatch(mark({ userFollows: { [userId]: follow } }));
    store.dispatch(reduxGetAttentions()).catch(reportError);
    onDone?.(follow);
  });
