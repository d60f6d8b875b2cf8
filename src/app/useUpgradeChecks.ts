import { useEffect } from 'react';
import { compareVersion, getVersionUpgrade, handlePushy } from '#/features/upgrade';
import { setPushyUpdatedStat } from '#/net/endpoints/system';
import { useNetworkType } from '#/platform/connections/network';
import { device } from '#/platform/device/device';
import { hotUpdate, useHotUpdate } from '#/platform/lifecycle/hotUpdate';
import { reportError } from '#/platform/reportError';
import { useAppSelector } from '#/store/store';

const STATUS = { running: 1, failed: 2 } as const;

/** Reports that a hot update is running, or else the last error, along with the last check's answer. */
async function reportHotUpdate({ updateInfo, lastError }: ReturnType<typeof useHotUpdate>) {
  if (!updateInfo) return;
  const running = await hotUpdate.getCurrentVersionInfo();
  if (!running && !lastError) return;
  const error = running ? undefined : lastError?.message;
  await setPushyUpdatedStat({
    body: {
      CurrentVersion: updateInfo.name,
      Version: device.appVersion,
      Status: running ? STATUS.running : STATUS.failed,
      PushyData: JSON.stringify({ ...updateInfo, error }),
    },
  });
  if (!running) hotUpdate.dismissError();
}

/** Offers a hot update or, if there is none, a new release in the store. */
export function useUpgradeChecks() {
  const networkType = useNetworkType();
  const { updateInfo, lastError } = useHotUpdate();
  const appVersion = useAppSelector(({ omuReducer }) => omuReducer.appVersion);
  const isHotUpdateFound = !!updateInfo?.update;

  useEffect(() => {
    if (networkType !== 'unknown' && !__DEV__) handlePushy();
  }, [networkType]);

  useEffect(() => {
    reportHotUpdate({ updateInfo, lastError }).catch(reportError);
  }, [updateInfo, lastError]);

  // Each hot-update check replaces the update info, so this effect depends only on whether an update was found.
  // `compareVersion` reads `appVersion` from the store.
  useEffect(() => {
    if (networkType !== 'unknown' && !isHotUpdateFound) getVersionUpgrade(compareVersion());
  }, [networkType, isHotUpdateFound, appVersion]);
}
