import { View } from 'react-native';
import { scalePx } from '#/theme';

/** A horizontal line, or by default an invisible gap; `height` is in design px. */
export function Divider({ height = 1, color = 'transparent' }: { height?: number; color?: string }) {
  return <View style={{ height: scalePx(height), backgroundColor: color }} />;
}
