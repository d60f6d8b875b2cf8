import { useEffect, useState } from 'react';
import { Toast } from '#/components';
import { ignoreError } from '#/platform/ignoreError';
import { type Permission, requestPermission } from '#/platform/device/permissions';
import { PushView, type PushViewProps } from '#/platform/media/PushView';

export const tellOfMissingCamera = () => void Toast.showError('攝像頭權限申請失敗,請到系統設置允許打開');

async function mayUse(permission: Permission) {
  const status = await requestPermission(permission).catch(ignoreError);
  return status === 'granted' || status === 'unavailable';
}

/** The push view, once camera and microphone may be used; until then its `ref` stays empty. */
export function TXViewPush(props: PushViewProps) {
  const [isPermitted, setPermitted] = useState(false);

  useEffect(() => {
    let isShown = true;
    void (async () => {
      const isGranted = (await mayUse('camera')) && (await mayUse('recordAudio'));
      if (isGranted) setPermitted(true);
      else if (isShown) tellOfMissingCamera();
    })();
    return () => void (isShown = false);
  }, []);

  return isPermitted ? <PushView {...props} /> : null;
}
