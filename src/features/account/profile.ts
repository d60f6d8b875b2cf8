import { attempt } from '#/net/attempt';
import type { AccountCalls } from '#/net/contract/account';
import * as older from '#/net/endpoints/older/account';
import { isSuccess, failureText } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import type { AppDispatch } from '#/store/store';

type Body = AccountCalls['/UserHandler/UpdateUserInfo']['body'];

interface Outcomes {
  onSaved: () => void;
  onRefused: (reason: string) => void;
}

/** The one refusal that the service words itself. */
const WORDED = 1210;

/** Changes the user's own record, then loads it anew. Without an answer the user is told, and neither outcome comes. */
export const updateProfile =
  (body: Body, { onSaved, onRefused }: Outcomes) =>
  async (dispatch: AppDispatch) => {
    const done = await attempt(() => older.updateUserInfo(body), '修改失敗，請稍後再試');
    if (!done) return;
    const { Code, Msg } = done.answer;
    if (isSuccess(done.answer)) {
      onSaved();
      dispatch(reduxUserInfoKestro()).catch(ignoreError);
    } else {
      onRefused(Code === WORDED ? (typeof Msg === 'string' ? Msg : '') : failureText(done.answer));
    }
  };
