import { useSafeAreaFrame } from 'react-native-safe-area-context';

export { initialWindowMetrics } from 'react-native-safe-area-context';

/** React Native's `useWindowDimensions` excludes Android's navigation bar and cutout, behind which the app draws. */
export const useWindowSize: () => { width: number; height: number } = useSafeAreaFrame;
