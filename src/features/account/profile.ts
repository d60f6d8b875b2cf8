import type { AccountCalls, UserInfo } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import type { AppDispatch } from '#/store/store';

type Body = AccountCalls['/UserHandler/UpdateUserInfo']['body'];

interface Outcomes {
  onSaved: () => void;
  /** Called with the reason when the profile was not saved. */
  onFailed: (reason: string) => void;
}

/** Saves changes of the user's profile. If the answer is lost, they count as saved once the profile shows them. */
export const saveProfile = (body: Body) => (dispatch: AppDispatch) =>
  withLookup<object>(
    () => postUpdateUserInfo({ body, showError: false }).then(expectSuccess),
    async () => {
      const { value } = await dispatch(reduxUserInfoKestro({ showError: false }));
      const changes = Object.entries(body.NewUserInfo) as [keyof UserInfo, unknown][];
      return changes.every(([name, change]) => value.UserInfo?.[name] === change) ? value : undefined;
    },
  );

/** Saves changes of the user's profile, then reloads it. */
export const updateProfile =
  (body: Body, { onSaved, onFailed }: Outcomes) =>
  async (dispatch: AppDispatch) => {
    try {
      await dispatch(saveProfile(body));
    } catch (failure) {
      return tellFailure(failure, '修改失敗，請稍後再試', onFailed);
    }
    onSaved();
    dispatch(reduxUserInfoKestro()).catch(reportError);
  };
