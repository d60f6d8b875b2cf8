import { Toast } from '#/components';
import { getTencentImLoginStatus, onTencentImSDKPluginUnInit, setChatUserSingImLogout } from '#/features/chat';
import { ChatLoginStatus } from '#/platform/chat/chatProtocol';
import { deleteFolder, folders } from '#/platform/files/files';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { isSignedIn } from '#/store/logins';
import { endLogin } from '#/store/session';
import { store } from '#/store/store';

const { dispatch } = store;

/** Milliseconds for which the loading overlay stays visible at least. */
const LAYER_TIME = 1000;

async function handleLogoutIM() {
  const { data: status } = await getTencentImLoginStatus();
  if (status === ChatLoginStatus.loggedOut) return;
  await setChatUserSingImLogout(dispatch);
  // Skipped if another user has signed in meanwhile, who needs the chat SDK.
  if (!isSignedIn()) await onTencentImSDKPluginUnInit();
}

/** Signs the user out. Data that cannot be cleared does not stop the logout. */
export async function logout() {
  endLogin();
  Toast.showLoading();
  await appStorage.clear().catch(reportError);
  await deleteFolder(folders.drafts).catch(reportError);
  await handleLogoutIM().catch(reportError);
  setTimeout(Toast.hideLoading, LAYER_TIME);
}
