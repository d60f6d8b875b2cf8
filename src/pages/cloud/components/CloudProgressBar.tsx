import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scalePx } from '#/theme';

interface CloudProgressBarProps {
  className?: StyleProp<ViewStyle>;
  /** The bar's height in px of the design. */
  height?: number;
  bgColor?: string;
  percent?: number;
  color?: string;
}

export function CloudProgressBar({
  className,
  height = 14,
  bgColor = '#ecedf1',
  percent = 0,
  color = '#2695ff',
}: CloudProgressBarProps) {
  const thickness = scalePx(height);
  const track = { height: thickness, borderRadius: thickness / 2, backgroundColor: bgColor } as const;
  return (
    <View style={[className, track, { overflow: 'hidden' }]}>
      <View style={{ width: `${percent}%`, height: thickness, backgroundColor: color }} />
    </View>
  );
}
