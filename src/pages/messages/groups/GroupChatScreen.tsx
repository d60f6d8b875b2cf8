import { Content, FlatList, Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';
import { useParams, useStackNavigation } from '#/navigation';
import { GroupRow } from './GroupRow';
import { useGroups } from './useGroups';

/** The groups that the user has joined. */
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
