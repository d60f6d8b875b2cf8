import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

/** A light vibration as feedback for a touch; on Android only if the user has enabled touch feedback. */
export function lightHaptic() {
  const tap =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
      : impactAsync(ImpactFeedbackStyle.Light);
  tap.catch(() => Vibration.vibrate(10));
}
