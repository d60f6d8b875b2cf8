import type { AccountCalls } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { reportError } from '#/platform/reportError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import type { AppDispatch } from '#/store/store';

type Body = AccountCalls['/UserHandler/UpdateUserInfo']['body'];

interface Outcomes {
  onSaved: () => void;
  /** Called with the reason when the profile was not saved. */
  onFailed: (reason: string) => void;
}

/** Saves changes of the user's profile, then reloads it. */
export const updateProfile =
  (body: Body, { onSaved, onFailed }: Outcomes) =>
  async (dispatch: AppDispatch) => {
    try {
      await postUpdateUserInfo({ body, showError: false });
    } catch (failure) {
      return tellFailure(failure, '修改失敗，請稍後再試', onFailed);
    }
    onSaved();
    dispatch(reduxUserInfoKestro()).catch(reportError);
  };
