import { StyleSheet, Text, View } from 'react-native';
import { moderateScale } from '#/theme';

interface CornerBadgeProps {
  text: string;
  isDark?: boolean;
  allowFontScaling?: boolean;
}

/** A label in the top right corner of a cover, by default gold, for paid content; `isDark` for other labels. */
export const CornerBadge = ({ text, isDark = false, allowFontScaling }: CornerBadgeProps) => (
  <View style={[styles.badge, isDark && styles.dark]}>
    <Text allowFontScaling={allowFontScaling} style={[styles.text, isDark && styles.textOnDark]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minHeight: moderateScale(14),
    paddingHorizontal: moderateScale(4),
    justifyContent: 'center',
    backgroundColor: '#F5BE4D',
    borderBottomLeftRadius: moderateScale(6),
    borderTopRightRadius: moderateScale(6),
  },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  text: { fontSize: moderateScale(10), lineHeight: moderateScale(14), color: '#612900' },
  textOnDark: { color: '#fff' },
});
