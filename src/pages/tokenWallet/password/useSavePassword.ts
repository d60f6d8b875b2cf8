import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { AccountCalls } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { useUserInfo } from '#/store/selectors';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { useStackNavigation } from '#/navigation';

/** Returns a function that saves a security password, shows the result and closes the form. */
export function useSavePassword(message: string) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const hadPassword = useUserInfo().SetPayPassword;

  /** Finds the first password in the user's record. No call tells whether a password was replaced. */
  async function findFirst() {
    if (hadPassword) throw new Error('Unknown security password');
    const { value } = await dispatch(reduxUserInfoKestro({ showError: false }));
    return value.UserInfo?.SetPayPassword ? value : undefined;
  }

  return async (body: AccountCalls['/UserHandler/UpdateUserInfo']['body']) => {
    const isSaved = await Toast.showLoadingWhile(async () => {
      const request = () => postUpdateUserInfo({ body }).then(expectSuccess);
      const done = await attempt(() => withLookup<object>(request, findFirst), '網絡異常，請稍後再試');
      if (!done) return false;
      // Reloads the user, whose record tells whether a security password exists.
      await dispatch(reduxUserInfoKestro()).catch(reportError);
      return true;
    });
    if (!isSaved || !navigation.isFocused()) return;
    Toast.showSuccess(message);
    navigation.goBack();
  };
}
