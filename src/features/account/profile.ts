import { attempt } from '#/net/attempt';
import type { AccountCalls, UserInfo } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { shopAuth } from '#/net/session';
import { showsChange, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { reduxUserInfoKestro, updateUserInfo } from '#/store/slices/omuReducer';
import { getUser } from '#/store/slices/userReducer';
import type { AppDispatch } from '#/store/store';

type Body = AccountCalls['/UserHandler/UpdateUserInfo']['body'];

/**
 * Saves changes of the user's profile. If the answer is lost, the changes count as saved when the reloaded profile
 * contains `evidence`.
 */
export const saveProfile =
  (body: Body, evidence: Partial<UserInfo> = body.NewUserInfo) =>
  (dispatch: AppDispatch) =>
    withLookup(
      () => postUpdateUserInfo({ body, showError: false }),
      async () => {
        const { UserInfo } = (await dispatch(reduxUserInfoKestro({ showError: false }))).value;
        return showsChange(UserInfo, evidence);
      },
    );

/** Saves changes of the user's profile, then reloads it. Resolves with whether they were saved; if not, `tell` says why. */
export const updateProfile = (body: Body, tell: (reason: string) => void) => async (dispatch: AppDispatch) => {
  const saved = await attempt(() => dispatch(saveProfile(body)), '修改失敗，請稍後再試', tell);
  if (!saved) return false;
  // Shows the new values before the profile has been reloaded.
  dispatch(updateUserInfo(body.NewUserInfo));
  dispatch(reduxUserInfoKestro({ showError: false })).catch(reportError);
  // Live rooms and posters show the name and portrait of the shop's profile. Without a login at the shop there is nothing
  // to reload: the next one loads it.
  if (shopAuth.token) dispatch(getUser({ showError: false })).catch(reportError);
  return true;
};
