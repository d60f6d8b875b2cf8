import { AccessibilityInfo } from 'react-native';

/** Makes the phone's screen reader speak; browsers do so by themselves for the roles "alert" and "status". */
export const announce = (text: string) =>
  // With a lower priority, iPhones would interrupt the text to read the pressed button.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { priority: 'high' });
