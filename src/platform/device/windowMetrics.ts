export { initialWindowMetrics } from 'react-native-safe-area-context';
/** React Native's `useWindowDimensions` excludes Android's navigation bar and cutout, behind which the app draws. */
export { useSafeAreaFrame as useWindowSize } from 'react-native-safe-area-context';
