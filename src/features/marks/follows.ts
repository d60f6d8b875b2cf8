import { postAttentionUser, postCancelAttentionUser } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { mark } from '#/store/slices/marksReducer';
import { store } from '#/store/store';
import { oneAtATime } from './oneAtATime';

export interface FollowOptions {
  /** 1 a person, 2 a self-media account; not sent when absent. */
  Kind?: number | string;
  /** `follow` is what was asked for: true to follow, false to stop. */
  onDone?: (follow: boolean) => void;
  /** By default the user reads why it failed. */
  onFailed?: (follow: boolean, failure: unknown) => void;
}

const tell = (_: boolean, failure: unknown) => tellFailure(failure, '操作失敗');

/**
 * Follows a person or stops following; every screen shows it once the service has agreed. Never fails. A press while
 * the last one is under way does nothing.
 */
export const changeFollow = (userId: number, follow: boolean, { Kind, onDone, onFailed = tell }: FollowOptions = {}) =>
  oneAtATime(`user-${userId}`, async () => {
    const send = follow ? postAttentionUser : postCancelAttentionUser;
    try {
      expectSuccess(await send({ body: { AttentionUserID: userId, Kind }, showError: false }));
    } catch (failure) {
      return onFailed(follow, failure);
    }
    store.dispatch(mark({ userFollows: { [userId]: follow } }));
    store.dispatch(reduxGetAttentions()).catch(ignoreError);
    onDone?.(follow);
  });
