import { useEffect, useState } from 'react';
import { Toast } from '#/components';
import { ignoreError } from '#/platform/ignoreError';
import { checkPermission, type PermissionStatus, requestPermission } from '#/platform/device/permissions';
import { useAppState } from '#/platform/lifecycle/appState';
import { PushView, type PushViewProps } from '#/platform/media/PushView';

const isAllowed = (status: PermissionStatus | undefined) => status === 'granted' || status === 'unavailable';

async function mayBroadcast(ask: typeof requestPermission) {
  return isAllowed(await ask('camera').catch(ignoreError)) && isAllowed(await ask('recordAudio').catch(ignoreError));
}

/** The camera view, rendered once camera and microphone are permitted. Changing its key asks for permission again. */
export function TXViewPush(props: PushViewProps) {
  const [isPermitted, setPermitted] = useState(false);
  const isActive = useAppState() === 'active';

  useEffect(() => {
    let isShown = true;
    void mayBroadcast(requestPermission).then((isGranted) => {
      if (isGranted) setPermitted(true);
      else if (isShown) Toast.showError('攝像頭權限申請失敗,請到系統設置允許打開');
    });
    return () => void (isShown = false);
  }, []);
  // Checks the permissions again when the app becomes active, because the user may have changed them in the settings.
  useEffect(() => {
    if (isActive) void mayBroadcast(checkPermission).then((isGranted) => isGranted && setPermitted(true));
  }, [isActive]);

  return isPermitted ? <PushView {...props} /> : null;
}
