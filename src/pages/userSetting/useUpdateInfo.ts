import { Toast } from '#/components';
import type { UserInfo } from '#/net/contract/account';
import { updateProfile } from '#/features/account';
import { useAppDispatch } from '#/store/store';
import { useTopToast } from '#/utils/useTopToast';

export type UpdateInfo = (changes: Partial<UserInfo>) => void;

/** Gives what saves a change of the user's record and tells how it went. */
export function useUpdateInfo(): UpdateInfo {
  const dispatch = useAppDispatch();
  const showMessage = useTopToast();

  function onSaved() {
    Toast.hide();
    showMessage('修改成功');
  }
  return function updateInfo(NewUserInfo) {
    Toast.showLoading();
    dispatch(updateProfile({ UserID: 0, NewUserInfo }, { onSaved, onRefused: showMessage }));
  };
}
