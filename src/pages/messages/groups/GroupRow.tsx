import { StyleSheet, Text } from 'react-native';
import { PressView } from '#/components';
import type { GroupChat } from '#/store/slices/messageReducer';
import { useGroupNames } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { moderateScale } from '#/theme';
import { GroupAvatar } from '../components/GroupAvatar';
import { shownName } from '../texts';

export function GroupRow({ group: { id, name, count } }: { group: GroupChat }) {
  const navigation = useStackNavigation();
  const knownName = useGroupNames()[id];
  return (
    <PressView style={styles.row} onPress={() => navigation.push('messageMultiUserChat', { groupID: id })}>
      <GroupAvatar groupID={id} size={moderateScale(45)} />
      <Text numberOfLines={1} style={styles.name}>
        {shownName(knownName || name)}
      </Text>
      <Text style={styles.count}>({count})</Text>
    </PressView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: moderateScale(64),
    marginTop: moderateScale(8),
    marginHorizontal: moderateScale(12),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(8),
    backgroundColor: '#fff',
  },
  name: { flexShrink: 1, marginLeft: moderateScale(10), fontSize: moderateScale(15), color: '#222' },
  count: { marginLeft: moderateScale(4), fontSize: moderateScale(13), color: '#999' },
});
