import { StyleSheet, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, scalePx, themeMap } from '#/theme';

export interface AboutRowProps {
  label: string;
  value?: string;
  /** Pressing the row copies its value. */
  isCopy?: boolean;
  onPress: () => void;
}

export const AboutRow = ({ label, value, isCopy = false, onPress }: AboutRowProps) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
    <Icon name={isCopy ? 'copy' : 'right'} size={moderateScale(16)} color={themeMap.$BlackL} />
  </PressView>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scalePx(12),
    minHeight: moderateScale(52),
    marginHorizontal: scalePx(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  label: { fontSize: moderateScale(15), color: themeMap.$BlackS },
  value: { flex: 1, fontSize: moderateScale(13), textAlign: 'right', color: themeMap.$BlackL },
});
