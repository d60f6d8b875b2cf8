import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '#/components';
import type { BeeFan } from '#/net/contract/tasks';
import { moderateScale, themeMap } from '#/theme';

export const ItemCell = ({ fan: { Portrait, NickName, CreateAt } }: { fan: BeeFan }) => (
  <View style={styles.row}>
    <Avatar src={Portrait} size={moderateScale(40)} keepsBackground />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {NickName}
      </Text>
      <Text numberOfLines={1} style={styles.time}>
        {CreateAt}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    paddingHorizontal: moderateScale(15),
    paddingVertical: moderateScale(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  words: { flex: 1, gap: moderateScale(4) },
  name: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  time: { fontSize: moderateScale(12), color: themeMap.$BlackL },
});
