import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { AccountCalls } from '#/net/contract/account';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { useStackNavigation } from '#/navigation';

/** Gives what saves a security password. Once the service has taken it, the user hears so and the form closes. */
export function useSavePassword(message: string) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();

  return async (body: AccountCalls['/UserHandler/UpdateUserInfo']['body']) => {
    const isSaved = await Toast.showLoadingWhile(async () => {
      const done = await attempt(() => postUpdateUserInfo({ body }).then(expectSuccess), '網絡異常，請稍後再試');
      if (!done) return false;
      // The record tells whether there is a password; it has changed also when nobody can tell.
      await dispatch(reduxUserInfoKestro()).catch(ignoreError);
      return true;
    });
    if (!isSaved || !navigation.isFocused()) return;
    Toast.showSuccess(message);
    navigation.goBack();
  };
}
