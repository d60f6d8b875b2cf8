import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

export interface WriteBarProps {
  invitation: string;
  icon?: 'pencil' | 'chat';
  onPress: () => void;
  /** Colour of the icon and the text. */
  color?: string;
  /** Style of the box. */
  style?: StyleProp<ViewStyle>;
  /** Buttons beside the box. */
  children?: ReactNode;
}

/** A box that looks like a text field and opens the real one. */
export const WriteBar = ({
  invitation,
  icon = 'pencil',
  onPress,
  color = themeMap.$BlackL,
  style,
  children,
}: WriteBarProps) => (
  <View style={styles.bar}>
    <PressView bounce={false} debounceTime={0} hideKeyboard={false} style={[styles.box, style]} onPress={onPress}>
      <Icon name={icon} size={scalePx(30)} color={color} />
      <Text style={[styles.invitation, { color }]}>{invitation}</Text>
    </PressView>
    {children}
  </View>
);

const styles = scaleStyle({
  bar: { flexDirection: 'row', alignItems: 'center', height: 120, paddingHorizontal: 24 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 76,
    paddingLeft: 20,
    borderRadius: 38,
    backgroundColor: '$PageBg',
  },
  invitation: { fontSize: 28 },
});
