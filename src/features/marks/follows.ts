import type { ApiEnvelope } from '#/net/contract/call';
import { postAttentionUser, postCancelAttentionUser } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { LoginEndedError } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { mark } from '#/store/slices/marksReducer';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { oneAtATime } from './oneAtATime';

export interface FollowOptions {
  /** 1 a person, 2 a self-media account; not sent when absent. */
  Kind?: number | string;
  /** Shows the service's own words when it refuses. */
  showError?: boolean;
  /** `follow` is what was asked for: true to follow, false to stop. */
  onDone?: (follow: boolean) => void;
  /** `Code` is absent when no answer came; without this, only that is shown to the user. */
  onFailed?: (follow: boolean, Code?: number) => void;
}

const tellOfLostAnswer = (_: boolean, Code?: number) => void (Code ?? notices.showError('操作失敗'));

/**
 * Follows a person or stops following; every screen shows it once the service has agreed. Never fails. A press while
 * the last one is under way does nothing.
 */
export const changeFollow = (
  userId: number,
  follow: boolean,
  { Kind, showError = false, onDone, onFailed = tellOfLostAnswer }: FollowOptions = {},
) =>
  oneAtATime(`user-${userId}`, async () => {
    const send = follow ? postAttentionUser : postCancelAttentionUser;
    try {
      expectSuccess(await send({ body: { AttentionUserID: userId, Kind }, showError }));
    } catch (refusal) {
      if (!(refusal instanceof LoginEndedError)) onFailed(follow, (refusal as ApiEnvelope | undefined)?.Code);
      return;
    }
    store.dispatch(mark({ userFollows: { [userId]: follow } }));
    store.dispatch(reduxGetAttentions()).catch(ignoreError);
    onDone?.(follow);
  });
