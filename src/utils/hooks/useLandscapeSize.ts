import { useWindowSize } from '#/platform/device/windowMetrics';

/** The window as it lies in landscape, also while it is still turning. */
export function useLandscapeSize() {
  const { width, height } = useWindowSize();
  return { width: Math.max(width, height), height: Math.min(width, height) };
}
