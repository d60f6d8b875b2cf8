import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/theme';
import { PressView } from '../pressables/PressView';

interface MenuOptionProps {
  color?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export function MenuOption({ color = '#D2D1D1', style, onPress }: MenuOptionProps) {
  const dot = [styles.dot, { backgroundColor: color }];
  return (
    <PressView
      accessibilityLabel="更多"
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <View style={dot} />
      <View style={dot} />
      <View style={dot} />
    </PressView>
  );
}

const styles = scaleStyle({
  button: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20, paddingHorizontal: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, margin: 4 },
});
