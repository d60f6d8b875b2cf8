import { Toast } from '#/components';
import { getTencentImLoginStatus, onTencentImSDKPluginUnInit, setChatUserSingImLogout } from '#/features/chat';
import { ChatLoginStatus } from '#/platform/vendors/chatProtocol';
import { appStorage } from '#/store/appStorage';
import { endLogin } from '#/store/session';
import { store } from '#/store/store';

const { dispatch } = store;

/** Lets the user see that something is done. */
const FAREWELL = 1000;

async function handleLogoutIM() {
  const { data: status } = await getTencentImLoginStatus();
  if (status === ChatLoginStatus.loggedOut) return;
  await setChatUserSingImLogout(dispatch);
  await onTencentImSDKPluginUnInit();
}

/** Signs the user out; `onDone` leaves the screen. */
export async function logout(onDone: () => void) {
  Toast.showLoading();
  endLogin();
  await appStorage.clear();
  await handleLogoutIM();
  setTimeout(() => {
    Toast.hide();
    onDone();
  }, FAREWELL);
}
