import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scaleStyle, themeMap } from '#/theme';
import { Icon } from '../images/Icon';
import { PressView } from '../pressables/PressView';

interface CheckBoxProps {
  checked?: boolean;
  label?: ReactNode | (() => ReactNode);
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** A controlled check box, drawn as a radio button: a press only calls `onPress`. */
export function CheckBox({ checked = false, label, onPress, style, accessibilityLabel }: CheckBoxProps) {
  const content = typeof label === 'function' ? label() : label;
  return (
    <PressView
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={accessibilityLabel}
      // Not at the sides, where another check box or a link may be.
      hitSlop={{ top: 12, bottom: 12 }}
      style={[styles.row, style]}
      onPress={onPress}
    >
      <View style={styles.mark}>
        <Icon
          name={checked ? 'radio-button-checked' : 'radio-button-unchecked'}
          size={20}
          color={checked ? themeMap.$Primary : themeMap.$BlackXL}
        />
      </View>
      {typeof content === 'string' ? <Text style={[styles.label, checked && styles.checked]}>{content}</Text> : content}
    </PressView>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: { marginRight: 4 },
  label: { fontSize: 28, fontWeight: '400', color: '$BlackL' },
  checked: { color: '$BlackS' },
});
