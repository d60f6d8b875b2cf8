import { Toast } from '#/components';
import { updateProfile } from '#/features/account';
import type { UserInfo } from '#/net/contract/account';
import { useAppDispatch } from '#/store/store';
import { useTopToast } from '#/utils/hooks/useTopToast';

/** Resolves to whether the service has accepted the change. */
export type UpdateInfo = (changes: Partial<UserInfo>) => Promise<boolean>;

/** Returns a function that saves changes of the user's profile and shows the result. */
export function useUpdateInfo(): UpdateInfo {
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();

  return async function updateInfo(NewUserInfo) {
    const loading = Toast.showLoading();
    const isSaved = await dispatch(updateProfile({ UserID: 0, NewUserInfo }, openToastShow));
    loading.destroy();
    if (isSaved) openToastShow('修改成功');
    return isSaved;
  };
}
