import { hotUpdate } from '#/platform/lifecycle/hotUpdate';
import { setCodePushStatus } from '#/store/slices/mainReducer';
import { store } from '#/store/store';
import { getPushyUpgrade } from './offerUpgrade';

/** Checks for a hot update and offers it to the user. */
export async function handlePushy() {
  const hasAnswer = await hotUpdate.checkUpdate();
  const { updateInfo } = hotUpdate.getState();
  // After a failed check, `updateInfo` still holds the previous answer.
  const isUpgrade = hasAnswer && !!updateInfo?.update;
  store.dispatch(setCodePushStatus(isUpgrade));
  getPushyUpgrade({
    isUpgrade,
    isForceUpgrade: parseFloat(updateInfo?.metaInfo ?? '') > 0,
    description: updateInfo?.description || '部分內容更新,修復已知bug',
  });
}
