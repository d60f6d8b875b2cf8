import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { emitEvent } from '#/platform/lifecycle/events';
import { useCloudTabs } from '../tabs';

/** By then the list of uploads has come to the front. */
const OPENS_AFTER = 300;

/** Shows nothing itself: the list of uploads opens its sheet. */
export default function CloudUploadScreen() {
  const navigation = useCloudTabs();
  useFocusEffect(
    useCallback(() => {
      navigation.navigate('CloudTransmit');
      setTimeout(() => emitEvent('CLOUD_UPLOAD_EVENT'), OPENS_AFTER);
    }, [navigation]),
  );
  return null;
}
