import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Avatar, SwipeRow } from '#/components';
import { privateChatWith } from '#/features/chat';
import { useStackNavigation } from '#/navigation';
import { type Conversation, MessageStatus } from '#/platform/chat/chatProtocol';
import { FittingText } from '#/platform/views/FittingText';
import { useGroupNames, useUserInfo } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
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

/** The chat's last message, or a newer one of the user's that could not be sent. */
function useShownMessage({ groupID, userID = '', lastMessage }: Conversation) {
  const newest = useAppSelector(
    ({ messageReducer: { groupMessageList, c2cMessageList } }) =>
      (groupID ? groupMessageList[groupID] : c2cMessageList[userID])?.[0],
  );
  // The service does not know a message that has failed, and whoever has left the chat would take it for sent.
  // Invitations (custom messages) are left out, as the chat does not mark them as failed either.
  const hasFailed =
    newest?.status === MessageStatus.failed && !newest.customElem && newest.timestamp >= (lastMessage?.timestamp ?? 0);
  return { message: hasFailed ? newest : lastMessage, hasFailed };
}

export function ConversationRow({ conversation, markRead, togglePin, remove }: ConversationRowProps) {
  const { groupID, userID = '', showName, faceUrl, unreadCount, isPinned } = conversation;
  const navigation = useStackNavigation();
  const ownID = useUserInfo().ChatUserID;
  const groupName = useGroupNames()[groupID ?? ''];
  const { message, hasFailed } = useShownMessage(conversation);
  const line = lastMessageText(message, ownID ?? '');
  const time = useClockText(formatChatTime, message?.timestamp);

  function openChat() {
    if (groupID) return navigation.navigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
    const peer = { ID: accountOf(userID), NickName: showName, Portrait: faceUrl, ChatUserID: userID };
    // Conversations do not tell who follows whom, so `true` lets the user create a group with every peer.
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
          subtitle={hasFailed ? `[發送失敗] ${line}` : line}
          isPinned={isPinned}
          onPress={() => {
            // The chat marks itself as read, too, but the list would show the old count until it has loaded again.
            markRead(conversation);
            openChat();
          }}
        >
          <View style={styles.end}>
            {time !== '' && <FittingText style={styles.time}>{time}</FittingText>}
            <UnreadBadge count={unreadCount} />
          </View>
        </CenterRow>
      )}
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: moderateScale(4) },
  // Without a limit, a date in enlarged text would leave no room for the name.
  time: { maxWidth: moderateScale(150), fontSize: moderateScale(11), color: '#aaa' },
});
