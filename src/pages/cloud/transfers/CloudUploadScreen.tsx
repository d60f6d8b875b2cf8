import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { emitEvent } from '#/utils/appEvents';
import { useCloudTabs } from '../tabs';

/** Milliseconds until the tabs have switched. */
const SWITCH_TIME = 300;

/** The upload button in the tab bar. It shows no screen, but opens the upload sheet over the list of uploads. */
export default function CloudUploadScreen() {
  const tabs = useCloudTabs();
  useFocusEffect(
    useCallback(() => {
      // Delayed, because the tab navigator cannot switch yet while the drive itself is opening.
      setTimeout(() => tabs.navigate('CloudTransmit'));
      // Not cleared on blur, which the first timer causes.
      setTimeout(() => emitEvent('CLOUD_UPLOAD_EVENT'), SWITCH_TIME);
    }, [tabs]),
  );
  return null;
}
