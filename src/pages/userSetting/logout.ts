import { Toast } from '#/components';
import { getTencentImLoginStatus, onTencentImSDKPluginUnInit, setChatUserSingImLogout } from '#/features/chat';
import { ChatLoginStatus } from '#/platform/vendors/chatProtocol';
import { ignoreError } from '#/platform/ignoreError';
import { appStorage } from '#/store/appStorage';
import { isSignedIn } from '#/store/logins';
import { endLogin } from '#/store/session';
import { store } from '#/store/store';

const { dispatch } = store;

/** Milliseconds for which the loading layer stays after the work, so that the user sees it. */
const LAYER_TIME = 1000;

async function handleLogoutIM() {
  const { data: status } = await getTencentImLoginStatus();
  if (status === ChatLoginStatus.loggedOut) return;
  await setChatUserSingImLogout(dispatch);
  // Over a slow line somebody else may be signed in by now, whose chats need the SDK.
  if (!isSignedIn()) await onTencentImSDKPluginUnInit();
}

/** Signs the user out, which also closes the screen that asks for it. What cannot be cleared holds up nothing. */
export async function logout() {
  endLogin();
  Toast.showLoading();
  await appStorage.clear().catch(ignoreError);
  await handleLogoutIM().catch(ignoreError);
  setTimeout(Toast.hideLoading, LAYER_TIME);
}
