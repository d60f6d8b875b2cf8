import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scalePx, scaleStyle } from '#/theme';
import { Icon } from '../images/Icon';
import { PressView } from '../pressables/PressView';

interface FieldBoxProps {
  /** Clears the field; without `onClear` the field has no clear button. */
  onClear?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The grey box around a form field and its additions, such as a unit. */
export const FieldBox = ({ onClear, style, children }: FieldBoxProps) => (
  <View style={[styles.box, style]}>
    {children}
    {onClear && (
      <PressView accessibilityLabel="清空" hitSlop={12} onPress={onClear}>
        <Icon name="close-circle" size={scalePx(34)} color="#bbb" />
      </PressView>
    )}
  </View>
);

const styles = scaleStyle({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 88,
    paddingHorizontal: 24,
    borderRadius: 12,
    backgroundColor: '$PageBg',
  },
});
