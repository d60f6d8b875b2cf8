import type { Metrics } from 'react-native-safe-area-context';

export { useWindowDimensions as useWindowSize } from 'react-native';

/** Without them the app is drawn only after a round of measuring. A notch's insets still come with that round. */
export const initialWindowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
