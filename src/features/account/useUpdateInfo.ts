import { Toast } from '#/components';
import type { UserInfo } from '#/net/contract/account';
import { useAppDispatch } from '#/store/store';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { updateProfile } from './profile';

/** Resolves to whether the service has accepted the change. */
export type UpdateInfo = (changes: Partial<UserInfo>) => Promise<boolean>;

/** Returns a function that saves changes of the user's profile and shows the result, a success with `showSuccess`. */
export function useUpdateInfo(showSuccess?: (message: string) => void): UpdateInfo {
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();

  return async function updateInfo(NewUserInfo) {
    const save = () => dispatch(updateProfile({ UserID: 0, NewUserInfo }, openToastShow));
    const isSaved = await Toast.showLoadingWhile(save);
    if (isSaved) (showSuccess ?? openToastShow)('修改成功');
    return isSaved;
  };
}
