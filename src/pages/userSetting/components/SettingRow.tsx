import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, scalePx, themeMap } from '#/theme';

interface SettingRowProps {
  label: string;
  value?: string;
  hasArrow?: boolean;
  /** Hides the divider below the last row of a group. */
  isLast?: boolean;
  onPress?: () => void;
  /** Content that replaces the value. */
  children?: ReactNode;
}

export function SettingRow({ label, value, hasArrow = true, isLast = false, onPress, children }: SettingRowProps) {
  const row = (
    <View style={[styles.row, !isLast && styles.line]}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.content}>
        {children ?? (
          <Text numberOfLines={1} style={styles.value}>
            {value}
          </Text>
        )}
        {hasArrow && (
          // Without a view of its own, browsers would squeeze the arrow beside a long value.
          <View>
            <Icon name="right" size={moderateScale(16)} color="#C4C4C4" />
          </View>
        )}
      </View>
    </View>
  );
  if (!onPress) return row;
  return (
    <PressView bounce={false} onPress={onPress}>
      {row}
    </PressView>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: moderateScale(50),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: scalePx(28),
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: themeMap.$Divider },
  label: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  content: { maxWidth: '70%', flexDirection: 'row', alignItems: 'center', gap: scalePx(8) },
  value: { flexShrink: 1, fontSize: moderateScale(13), color: themeMap.$BlackL },
});
