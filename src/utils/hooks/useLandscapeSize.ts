import { useWindowSize } from '#/platform/device/windowMetrics';

/** The window's size in landscape, already correct while the window is still rotating. */
export function useLandscapeSize() {
  const { width, height } = useWindowSize();
  return { width: Math.max(width, height), height: Math.min(width, height) };
}
