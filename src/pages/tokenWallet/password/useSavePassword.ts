import { Toast } from '#/components';
import { saveProfile } from '#/features/account';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { AccountCalls } from '#/net/contract/account';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { useUserInfo } from '#/store/selectors';
import { reduxUserInfoKestro, updateUserInfo } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';

/** Returns a function that saves a security password and, if that succeeds, closes the form. */
export function useSavePassword(successMessage: string) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  // After a lost answer the profile can confirm only the first password: it shows whether there is one, not which.
  const evidence = useUserInfo().SetPayPassword ? undefined : { SetPayPassword: true };

  return async (body: AccountCalls['/UserHandler/UpdateUserInfo']['body']) => {
    const login = currentLogin();
    const isSaved = await Toast.showLoadingWhile(async () => {
      const done = await attempt(() => dispatch(saveProfile(body, evidence)), '網絡異常，暫時無法確認是否成功');
      if (done) await dispatch(reduxUserInfoKestro({ showError: false })).catch(reportError);
      return !!done;
    });
    if (!isSaved || !login.isCurrent()) return;
    // Needed if the profile could not be reloaded: transfers would ask the user to set a password again.
    dispatch(updateUserInfo({ SetPayPassword: true }));
    Toast.showSuccess(successMessage);
    navigation.goBack();
  };
}
