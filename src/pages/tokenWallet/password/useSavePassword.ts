import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { AccountCalls } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { useStackNavigation } from '#/navigation';

/** Returns a function that saves a security password, shows the result and closes the form. */
export function useSavePassword(message: string) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();

  return async (body: AccountCalls['/UserHandler/UpdateUserInfo']['body']) => {
    const isSaved = await Toast.showLoadingWhile(async () => {
      const done = await attempt(() => postUpdateUserInfo({ body }).then(expectSuccess), '網絡異常，請稍後再試');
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
