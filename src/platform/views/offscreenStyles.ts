import type { ViewStyle } from 'react-native';

/** Style for a screen that is covered by another one. Phones skip rendering it by themselves. */
export const coveredScreen: ViewStyle = {};

/** Style for a large view that is scrolled out of view; only browsers need one. Its children must not overflow it. */
export const skippedOffscreen: ViewStyle = {};

/** Style for a view that hides what overflows it. Browsers would scroll a view with `overflow: hidden`. */
export const clipped: ViewStyle = { overflow: 'hidden' };
