import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

/** A light tap under the finger; Android follows the user's touch-feedback setting. */
export function lightHaptic() {
  const tap =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
      : impactAsync(ImpactFeedbackStyle.Light);
  tap.catch(() => Vibration.vibrate(10));
}
