import type { ReactNode } from 'react';
import { type AccessibilityProps, StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { moderateScale } from '#/theme';

interface CenterRowProps extends AccessibilityProps {
  picture: ReactNode;
  title: string;
  subtitle?: string;
  isPinned?: boolean;
  onPress: () => void;
  children: ReactNode;
}

export const ROW_HEIGHT = moderateScale(60);

export const CenterRow = ({ picture, title, subtitle, isPinned, children, ...pressProps }: CenterRowProps) => (
  <PressView bounce={false} style={[styles.row, isPinned && styles.pinned]} {...pressProps}>
    {picture}
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {!!subtitle && (
        <Text numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
    <View style={styles.end}>{children}</View>
  </PressView>
);

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(10),
    paddingHorizontal: moderateScale(15),
    backgroundColor: '#fff',
  },
  pinned: { backgroundColor: '#f4f5f7' },
  texts: { flex: 1, gap: moderateScale(3) },
  title: { fontSize: moderateScale(15), color: '#222' },
  subtitle: { fontSize: moderateScale(12), color: '#999' },
  end: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(4) },
});
