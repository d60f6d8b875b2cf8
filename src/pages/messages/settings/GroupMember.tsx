import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { ChatMember } from '#/platform/chat/chatProtocol';
import { moderateScale } from '#/theme';
import { askFirst, dissolveGroup } from '../leaveGroup';
import { FEWEST_MEMBERS } from '../useMembers';
import { MemberTiles } from './MemberTiles';

/** The maximum number of members shown. With the owner's two buttons, they fill three rows. */
export const SHOWN_MEMBERS = 13;

interface GroupMemberProps {
  groupID: string;
  /** The first members, at most `SHOWN_MEMBERS`. */
  members: ChatMember[];
  /** The number of all members. */
  memberCount: number;
  isOwner: boolean;
  checkMembership: () => boolean;
}

/** The first members of a group, with buttons to invite and remove people. */
export function GroupMember({ groupID, members, memberCount, isOwner, checkMembership }: GroupMemberProps) {
  const navigation = useStackNavigation();

  function kick() {
    if (!checkMembership()) return;
    if (members.length > FEWEST_MEMBERS) return navigation.navigate('selectContactPerson', { isKick: true, groupID });
    askFirst(`群聊成員只剩${FEWEST_MEMBERS}人，確定解散該群嗎？`, () => dissolveGroup(groupID));
  }
  return (
    <View style={styles.panel}>
      <MemberTiles
        isRound
        nameless=""
        members={members}
        margin={moderateScale(5)}
        onInvite={() => checkMembership() && navigation.navigate('selectContactPerson', { invite: true, groupID })}
        onKick={isOwner && members.length >= FEWEST_MEMBERS ? kick : undefined}
      />
      {memberCount > SHOWN_MEMBERS && (
        <PressView
          style={styles.more}
          onPress={() => navigation.navigate('messageGroupMemberList', { groupID, isOwner })}
        >
          <Text style={styles.moreText}>查看更多群成員</Text>
          <Icon name="right" size={moderateScale(14)} color="#999" />
        </PressView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: moderateScale(10), backgroundColor: '#fff' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingTop: moderateScale(4),
    paddingBottom: moderateScale(14),
  },
  moreText: { fontSize: moderateScale(13), color: '#999' },
});
