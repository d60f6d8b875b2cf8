import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/utils/theme';
import { PressView } from '../pressables/PressView';

interface MenuOptionProps {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export function MenuOption({ style, onPress }: MenuOptionProps) {
  return (
    <PressView
      accessibilityLabel="更多"
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <View style={styles.dot} />
      <View style={styles.dot} />
      <View style={styles.dot} />
    </PressView>
  );
}

const styles = scaleStyle({
  button: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20, paddingHorizontal: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, margin: 4, backgroundColor: '#D2D1D1' },
});
