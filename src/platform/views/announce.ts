import { AccessibilityInfo } from 'react-native';

/** Makes the phone's screen reader speak; browsers do so by themselves for the roles "alert" and "status". */
export const announce = (text: string) =>
  // Otherwise the speech about the pressed button would cut it off on iPhones.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { priority: 'high' });
