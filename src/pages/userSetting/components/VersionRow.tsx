import { device } from '#/platform/device/device';
import { reportError } from '#/platform/reportError';
import { compareVersion, openNewRelease } from '#/features/upgrade';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { SettingRow } from './SettingRow';

export function VersionRow() {
  const openToastShow = useTopToast();

  function handleVersion() {
    const { isUpgrade, downloadPage } = compareVersion();
    if (isUpgrade) openNewRelease(downloadPage).catch(reportError);
    else openToastShow('已經是最新版本');
  }
  return (
    <SettingRow label="檢查更新" value={`当前版本 ${device.appVersion}`} hasArrow={false} onPress={handleVersion} />
  );
}
