import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

const pointOf = (point: NonNullable<LinearGradientProps['start']>) =>
  Array.isArray(point) ? { x: point[0], y: point[1] } : point;

/** Uses CSS for simple gradients. Diagonal ones depend on the view's size, which only the library measures. */
export function Gradient(props: LinearGradientProps) {
  const { colors, locations, start, end, style, ...rest } = props;
  const from = pointOf(start ?? [0, 0]);
  const to = pointOf(end ?? [0, 1]);
  if (locations || (from.x !== to.x && from.y !== to.y)) return <LinearGradient {...props} />;
  // In CSS, 0 points upwards, and angles grow clockwise.
  const angle = Math.atan2(to.x - from.x, from.y - to.y);
  return (
    <View
      {...rest}
      style={[style, { backgroundImage: `linear-gradient(${angle}rad, ${colors.join()})` } as ViewStyle]}
    />
  );
}
