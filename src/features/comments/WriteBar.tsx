import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface WriteBarProps {
  invitation: string;
  icon?: 'pencil' | 'chat';
  onPress: () => void;
  /** Buttons beside the box. */
  children?: ReactNode;
}

/** A box that looks like a text field and opens the real one. */
export const WriteBar = ({ invitation, icon = 'pencil', onPress, children }: WriteBarProps) => (
  <View style={styles.bar}>
    <PressView bounce={false} debounceTime={0} hideKeyboard={false} style={styles.box} onPress={onPress}>
      <Icon name={icon} size={scalePx(30)} color={themeMap.$BlackL} />
      <Text style={styles.invitation}>{invitation}</Text>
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
  invitation: { fontSize: 28, color: '$BlackL' },
});
