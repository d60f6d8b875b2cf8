import { AccessibilityInfo } from 'react-native';

/**
 * Makes the phone's screen reader speak; browsers do so by themselves for the roles "alert" and "status". With a low
 * priority, iPhones finish what they are reading first, such as the pressed button, and people can interrupt the text.
 */
export const announce = (text: string, priority: 'low' | 'high' = 'high') =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { priority });
