import { StyleSheet, Text, View } from 'react-native';
import type { GroupInfo } from '#/platform/chat/chatProtocol';
import { moderateScale, themeMap } from '#/theme';

/** The header's title in a group chat. A long name is truncated, but never the number of members. */
export const GroupTitle = ({ groupName, memberCount }: Pick<GroupInfo, 'groupName' | 'memberCount'>) => (
  <View accessible accessibilityRole="header" style={styles.title}>
    <Text numberOfLines={1} style={[styles.text, styles.name]}>
      {groupName}
    </Text>
    <Text style={styles.text}>{`(${memberCount})`}</Text>
  </View>
);

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'baseline', maxWidth: '100%' },
  text: { fontSize: moderateScale(16), color: themeMap.$BlackS },
  name: { flexShrink: 1 },
});
