import { Toast } from '#/components';
import type { UserInfo } from '#/net/contract/account';
import { updateProfile } from '#/features/account';
import { useAppDispatch } from '#/store/store';
import { useTopToast } from '#/utils/hooks/useTopToast';

/** Resolves to whether the service has accepted the change. */
export type UpdateInfo = (changes: Partial<UserInfo>) => Promise<boolean>;

/** Returns a function that saves changes of the user's profile and shows the result. */
export function useUpdateInfo(): UpdateInfo {
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();

  return async function updateInfo(NewUserInfo) {
    let isSaved = false;
    function onSaved() {
      isSaved = true;
      openToastShow('修改成功');
    }
    const loading = Toast.showLoading();
    await dispatch(updateProfile({ UserID: 0, NewUserInfo }, { onSaved, onFailed: openToastShow }));
    loading.destroy();
    return isSaved;
  };
}
