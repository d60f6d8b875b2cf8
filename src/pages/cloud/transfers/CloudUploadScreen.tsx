import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { emitEvent } from '#/utils/appEvents';
import { useCloudTabs } from '../tabs';

/** In ms: the time that the tabs need to switch. */
const OPENS_AFTER = 300;

/** Shows nothing itself. It switches to the list of uploads and opens the upload sheet there. */
export default function CloudUploadScreen() {
  const navigation = useCloudTabs();
  useFocusEffect(
    useCallback(() => {
      // Not at once: when the drive opens with this tab, its navigator cannot switch yet.
      setTimeout(() => navigation.navigate('CloudTransmit'));
      setTimeout(() => emitEvent('CLOUD_UPLOAD_EVENT'), OPENS_AFTER);
    }, [navigation]),
  );
  return null;
}
