import type { ViewStyle } from 'react-native';

/** For a screen that another one covers. Phones skip drawing it by themselves. */
export const coveredScreen: ViewStyle = {};

/** For a large view that scrolls out of sight. Its children must not overflow it. */
export const skippedOffscreen: ViewStyle = {};
