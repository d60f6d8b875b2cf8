import { Alert, Toast } from '#/components';
import { getCreateDraft, removeDrafts } from '#/features/publishing';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { forgetWork } from '#/store/forgetWork';
import { endLogin } from '#/store/session';
import { store } from '#/store/store';
import { CLOUD_UPLOADING_KEY, KEY_UNSENT } from '#/utils/constants';
import { parseArray } from '#/utils/text/json';

/** Milliseconds for which the loading overlay stays after the user's work has been deleted. */
const OVERLAY_TIME = 1000;

/** Signs the user out. Data that cannot be cleared does not stop the logout. */
export async function logout() {
  const { ID = 0 } = store.getState().omuReducer.userInfo;
  endLogin();
  Toast.showLoading();
  await removeDrafts(ID);
  await forgetWork(ID);
  setTimeout(Toast.hideLoading, OVERLAY_TIME);
}

const readList = async (key: string) => parseArray((await appStorage.getItem(key).catch(reportError)) ?? '');

/** Signs the user out, but asks first if that deletes unfinished work. */
export async function askToLogout() {
  const { userInfo, cloudFilesUploading } = store.getState().omuReducer;
  const { ID = 0 } = userInfo;
  const work = {
    草稿: await getCreateDraft(ID).catch(reportError),
    // The store has no list until some seconds after the start, and none at all offline.
    未完成的上傳: cloudFilesUploading ?? (await readList(CLOUD_UPLOADING_KEY)),
    未發送的消息: await readList(KEY_UNSENT + ID),
  };
  const lost = Object.entries(work).filter(([, list]) => list?.length);
  if (!lost.length) return logout();
  Alert.alert('提示', `退出登錄會刪除您的${lost.map(([name]) => name).join('、')}`, [
    { text: '取消', style: 'cancel' },
    { text: '退出登錄', onPress: logout },
  ]);
}
