import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale, themeMap } from '#/theme';

const MOST = 99;

export function UnreadBadge({ count }: { count: number }) {
  if (count <= 0) return null;
  return (
    <View style={styles.badge} accessible accessibilityLabel={`${count} 則未讀`}>
      <Text style={styles.count}>{Math.min(count, MOST)}</Text>
      {count > MOST && <Icon name="plus" size={moderateScale(8)} color="#fff" />}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: moderateScale(18),
    minHeight: moderateScale(18),
    paddingHorizontal: moderateScale(5),
    borderRadius: moderateScale(9),
    backgroundColor: themeMap.$Primary,
  },
  count: { fontSize: moderateScale(11), lineHeight: moderateScale(14), color: '#fff' },
});
