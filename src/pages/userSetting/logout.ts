import { Toast } from '#/components';
import { getTencentImLoginStatus, onTencentImSDKPluginUnInit, setChatUserSingImLogout } from '#/features/chat';
import { ChatLoginStatus } from '#/platform/chat';
import { appStorage } from '#/store/appStorage';
import { endLogin } from '#/store/session';
import { reduxCleanChatUserData } from '#/store/slices/authReducer';
import { setHallDetailCacheClean } from '#/store/slices/hallReducer';
import { handleShortPlayReduxClean } from '#/store/slices/microReducer';
import { setHistorySearch } from '#/store/slices/persistReducer';
import { store } from '#/store/store';

const { dispatch } = store;

/** Lets the user see that something is done. */
const FAREWELL = 1000;

/** Removes every trace of the user from this phone. */
async function handleCleanCache() {
  await endLogin();
  dispatch(handleShortPlayReduxClean());
  dispatch(setHallDetailCacheClean());
  dispatch(setHistorySearch([]));
  await appStorage.clear();
  // The store writes its persisted part again at this change, now without a login.
  dispatch(reduxCleanChatUserData());
}

async function handleLogoutIM() {
  const { data: status } = await getTencentImLoginStatus();
  if (status === ChatLoginStatus.loggedOut) return;
  await setChatUserSingImLogout(dispatch);
  await onTencentImSDKPluginUnInit();
}

/** Signs the user out; `onDone` leaves the screen. */
export async function logout(onDone: () => void) {
  Toast.showLoading();
  await handleCleanCache();
  await handleLogoutIM();
  setTimeout(() => {
    Toast.hide();
    onDone();
  }, FAREWELL);
}
