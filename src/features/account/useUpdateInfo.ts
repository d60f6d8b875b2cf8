import { Toast } from '#/components';
import type { UserInfo } from '#/net/contract/account';
import { useAppDispatch } from '#/store/store';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { updateProfile } from './profile';

/** Returns a function that saves profile changes and shows the result; `showSuccess`, if given, shows a success. */
export function useUpdateInfo(showSuccess?: (message: string) => void) {
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();

  return async function updateInfo(NewUserInfo: Partial<UserInfo>) {
    // `UserID` 0 is the user who is signed in.
    const save = () => dispatch(updateProfile({ UserID: 0, NewUserInfo }, openToastShow));
    const isSaved = await Toast.showLoadingWhile(save);
    if (isSaved) (showSuccess ?? openToastShow)('修改成功');
    return isSaved;
  };
}
