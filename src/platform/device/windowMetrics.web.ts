import type { Metrics } from 'react-native-safe-area-context';

export { useWindowDimensions as useWindowSize } from 'react-native';

/** The frame around the app in a wide window leaves room for a status bar. */
const statusBar = getComputedStyle(document.documentElement).getPropertyValue('--status-bar');

/** Lets the app render before the first measurement, which adds the insets of a notch. */
export const initialWindowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
  insets: { top: parseInt(statusBar, 10) || 0, right: 0, bottom: 0, left: 0 },
};
