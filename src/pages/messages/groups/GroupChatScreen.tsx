import { StyleSheet, Text } from 'react-native';
import { Content, FlatList, Icon, PressView } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { useGroupNames } from '#/store/selectors';
import type { GroupChat } from '#/store/slices/messageReducer';
import { moderateScale } from '#/theme';
import { GroupAvatar } from '../components/GroupAvatar';
import { shownName } from '../texts';
import { useGroups } from './useGroups';

function GroupRow({ group: { id, name, count } }: { group: GroupChat }) {
  const navigation = useStackNavigation();
  const currentName = useGroupNames()[id];
  return (
    <PressView style={styles.row} onPress={() => navigation.push('messageMultiUserChat', { groupID: id })}>
      <GroupAvatar groupID={id} size={moderateScale(45)} />
      <Text numberOfLines={1} style={styles.name}>
        {shownName(currentName || name)}
      </Text>
      <Text style={styles.count}>({count})</Text>
    </PressView>
  );
}

export default function GroupChatScreen() {
  const navigation = useStackNavigation();
  const { isGoBack } = useParams('messageGroupChat') ?? {};
  const { listProps } = useGroups();

  return (
    <Content
      style={{ backgroundColor: '#f5f6f8' }}
      onBack={() => (isGoBack ? navigation.goBack() : navigation.navigate('notification'))}
      rightComponent={
        <PressView
          accessibilityLabel="發起群聊"
          hitSlop={10}
          onPress={() => navigation.navigate('selectContactPerson', { isCreate: true })}
        >
          <Icon name="plus" size={moderateScale(24)} />
        </PressView>
      }
    >
      <FlatList {...listProps} renderItem={({ item }) => <GroupRow group={item} />} />
    </Content>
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
