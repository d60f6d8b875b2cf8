import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Content, Icon, PressView, statusOf, StatusView } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import { askFirst, clearGroupHistory, dissolveGroup, leaveGroup } from '../leaveGroup';
import { useGroup } from '../useGroup';
import { useGroupEvents } from '../useGroupEvents';
import { useFirstMembers } from '../useMembers';
import { GroupMember, SHOWN_MEMBERS } from './GroupMember';

interface ItemCellProps {
  title: string;
  subTitle?: string;
  isBottomBorder?: boolean;
  onPress: () => void;
}

const ItemCell = ({ title, subTitle = '', isBottomBorder = true, onPress }: ItemCellProps) => (
  <PressView bounce={false} style={[styles.row, isBottomBorder && styles.border]} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {subTitle}
    </Text>
    <Icon name="right" size={moderateScale(14)} color="#bbb" />
  </PressView>
);

/** The settings of a chat group: its members, its name, and leaving or dissolving it. */
export default function SettingsScreen() {
  const navigation = useStackNavigation();
  const { groupID = '' } = useParams('messageGroupChatSetting') ?? {};
  const isFocused = useIsFocused();
  const group = useGroup(groupID);
  const members = useFirstMembers(groupID, SHOWN_MEMBERS, isFocused);
  useGroupEvents(members.reload, isFocused);
  const { checkMembership } = group;
  const { groupName = '', memberCount = 0, owner } = group.value ?? {};
  const status = statusOf(group) || statusOf(members);
  const isOwner = owner === useUserInfo().ChatUserID;
  const verb = isOwner ? '解散' : '退出';
  const leave = () => (isOwner ? dissolveGroup(groupID) : leaveGroup(groupID));

  async function clear() {
    if (await clearGroupHistory(groupID)) navigation.goBack();
  }

  return (
    <Content
      title={memberCount ? `群聊(${memberCount})` : ''}
      style={styles.page}
      // Merged, or the open chat would forget where its back button leads.
      onBack={() => checkMembership() && navigation.navigate('messageMultiUserChat', { groupID }, { merge: true })}
    >
      {status ? (
        <StatusView {...status} />
      ) : (
        <ScrollView>
          <GroupMember
            groupID={groupID}
            members={members.value ?? []}
            memberCount={memberCount}
            isOwner={isOwner}
            checkMembership={checkMembership}
          />
          <View style={styles.rows}>
            <ItemCell
              title="群聊名稱"
              subTitle={groupName}
              onPress={() =>
                checkMembership() && navigation.navigate('messageGroupName', { groupID, title: groupName })
              }
            />
            <ItemCell
              title="清空聊天記錄"
              isBottomBorder={false}
              onPress={() => checkMembership() && askFirst('確定要清空當前聊天記錄嗎？', clear)}
            />
          </View>
          <PressView
            style={styles.leave}
            onPress={() => checkMembership() && askFirst(`确定要${verb}当前群聊吗？`, leave)}
          >
            <Text style={styles.leaveText}>{`${verb}群聊`}</Text>
          </PressView>
        </ScrollView>
      )}
    </Content>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#f5f6f8' },
  rows: { marginVertical: moderateScale(10), backgroundColor: '#fff' },
  leave: { height: moderateScale(48), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  leaveText: { fontSize: moderateScale(15), color: themeMap.$Red },
  row: { flexDirection: 'row', alignItems: 'center', height: verticalScale(40), marginHorizontal: moderateScale(15) },
  border: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#e8e8e8' },
  title: { fontSize: moderateScale(15), color: '#222' },
  value: {
    flex: 1,
    marginLeft: moderateScale(20),
    marginRight: moderateScale(4),
    fontSize: moderateScale(14),
    textAlign: 'right',
    color: '#999',
  },
});
