import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, SwipeRow } from '#/components';
import { privateChatWith } from '#/features/chat';
import { useStackNavigation } from '#/navigation';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { useGroupNames, useUserInfo } from '#/store/selectors';
import { moderateScale, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { accountOf } from '../accountOf';
import { GroupAvatar } from '../components/GroupAvatar';
import { UnreadBadge } from '../components/UnreadBadge';
import { shownName } from '../texts';
import { CenterRow } from './CenterRow';
import { lastMessageText } from './lastMessageText';

const PICTURE = moderateScale(45);
/** The width of each button behind the row in points. */
const ACTION_WIDTH = 90;

interface ConversationRowProps {
  conversation: Conversation;
  markRead: (conversation: Conversation) => void;
  togglePin: (conversation: Conversation) => void;
  remove: (conversation: Conversation) => void;
}

/** Subscribes to the focus itself: if the rows did, opening a chat would render all of them. */
const GroupPicture = ({ groupID }: { groupID: string }) => (
  <GroupAvatar groupID={groupID} size={PICTURE} isFocused={useIsFocused()} />
);

export function ConversationRow({ conversation, markRead, togglePin, remove }: ConversationRowProps) {
  const { groupID, userID = '', showName, faceUrl, lastMessage, unreadCount, isPinned } = conversation;
  const navigation = useStackNavigation();
  const time = useClockText(formatChatTime, lastMessage?.timestamp);
  const ownID = useUserInfo().ChatUserID;
  const groupName = useGroupNames()[groupID ?? ''];

  function openChat() {
    if (groupID) return navigation.navigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
    const peer = { ID: accountOf(userID), NickName: showName, Portrait: faceUrl, ChatUserID: userID };
    navigation.navigate('messagePrivateLetter', privateChatWith(peer, true));
  }

  return (
    <SwipeRow
      actionWidth={ACTION_WIDTH}
      actions={[
        unreadCount > 0
          ? { text: '標為已讀', color: '#3f8cf2', onPress: () => markRead(conversation) }
          : { text: '消息已讀', color: '#c4c9d0', onPress() {} },
        { text: isPinned ? '取消置頂' : '置頂消息', color: '#ffa83d', onPress: () => togglePin(conversation) },
        { text: '刪除', color: themeMap.$Primary, onPress: () => remove(conversation) },
      ]}
    >
      {(accessibility) => (
        <CenterRow
          {...accessibility}
          picture={groupID ? <GroupPicture groupID={groupID} /> : <Avatar src={faceUrl} size={PICTURE} />}
          title={shownName(groupName || showName)}
          line={lastMessageText(conversation, ownID ?? '')}
          isTinted={isPinned}
          onPress={() => {
            markRead(conversation);
            openChat();
          }}
        >
          <View style={styles.end}>
            {time !== '' && <Text style={styles.time}>{time}</Text>}
            <UnreadBadge count={unreadCount} />
          </View>
        </CenterRow>
      )}
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: moderateScale(4) },
  time: { fontSize: moderateScale(11), color: '#aaa' },
});
