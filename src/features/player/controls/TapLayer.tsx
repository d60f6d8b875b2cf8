import { StyleSheet, View } from 'react-native';
import { useDrag } from '#/components';
import { TAP_DISTANCE, type TapHandlers, useTaps } from './useTaps';

/** Takes the taps on a picture and leaves its swipes to the list around it. */
export function TapLayer(handlers: TapHandlers) {
  const tap = useTaps(handlers);
  const touches = useDrag({ minDistance: TAP_DISTANCE, onRelease: (point, hasMoved) => hasMoved || tap(point) });
  return (
    <View
      {...touches}
      accessible
      role="button"
      aria-label="視頻畫面"
      onAccessibilityTap={handlers.onTap}
      style={StyleSheet.absoluteFill}
    />
  );
}
