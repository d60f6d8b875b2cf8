import { StyleSheet, Text, View } from 'react-native';
import { Avatar, PressView } from '#/components';
import { privateChatWith } from '#/features/chat';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { SwipeableWrap } from '#/platform/views/SwipeableWrap';
import { useGroupNames, useUserInfo } from '#/store/selectors';
import { toNavigate } from '#/navigation';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { moderateScale, themeMap } from '#/theme';
import { accountOf } from '../accountOf';
import { GroupAvatar } from '../components/GroupAvatar';
import { UnreadBadge } from '../components/UnreadBadge';
import { shownName } from '../texts';
import { CenterRow } from './CenterRow';
import { lastMessageText } from './lastMessageText';

interface SwipeAction {
  text: string;
  color: string;
  onPress: () => void;
}

/** The width of one button in points. */
const ACTION_WIDTH = 90;

/** The buttons that appear when a row is swiped aside. */
const SwipeActions = ({ actions }: { actions: SwipeAction[] }) =>
  actions.map(({ text, color, onPress }) => (
    <PressView key={text} bounce={false} style={[styles.action, { backgroundColor: color }]} onPress={onPress}>
      <Text style={styles.text}>{text}</Text>
    </PressView>
  ));

function openChat({ groupID, userID = '', showName, faceUrl }: Conversation) {
  if (groupID) return toNavigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
  const peer = { ID: accountOf(userID), NickName: showName, Portrait: faceUrl, ChatUserID: userID };
  toNavigate('messagePrivateLetter', privateChatWith(peer, true));
}

const PICTURE = moderateScale(45);

interface ConversationRowProps {
  conversation: Conversation;
  isFocused: boolean;
  markRead: (conversation: Conversation) => void;
  togglePin: (conversation: Conversation) => void;
  remove: (conversation: Conversation) => void;
}

export function ConversationRow({ conversation, isFocused, markRead, togglePin, remove }: ConversationRowProps) {
  const { groupID, showName, faceUrl, lastMessage, unreadCount, isPinned } = conversation;
  const time = useClockText(formatChatTime, lastMessage?.timestamp);
  const ownID = useUserInfo().ChatUserID;
  const groupName = useGroupNames()[groupID ?? ''];

  function renderActions(close: () => void) {
    const closing = (act: typeof markRead) => () => {
      close();
      act(conversation);
    };
    return (
      <SwipeActions
        actions={[
          unreadCount > 0
            ? { text: '標為已讀', color: '#3f8cf2', onPress: closing(markRead) }
            : { text: '消息已讀', color: '#c4c9d0', onPress: close },
          { text: isPinned ? '取消置頂' : '置頂消息', color: '#ffa83d', onPress: closing(togglePin) },
          { text: '刪除', color: themeMap.$Primary, onPress: () => remove(conversation) },
        ]}
      />
    );
  }

  return (
    <SwipeableWrap actionsWidth={3 * ACTION_WIDTH} renderActions={renderActions}>
      <CenterRow
        picture={
          groupID ? (
            <GroupAvatar groupID={groupID} size={PICTURE} isFocused={isFocused} />
          ) : (
            <Avatar src={faceUrl} size={PICTURE} />
          )
        }
        title={shownName(groupName || showName)}
        line={lastMessageText(conversation, ownID ?? '')}
        isTinted={isPinned}
        onPress={() => {
          markRead(conversation);
          openChat(conversation);
        }}
      >
        <View style={styles.end}>
          {time !== '' && <Text style={styles.time}>{time}</Text>}
          <UnreadBadge count={unreadCount} />
        </View>
      </CenterRow>
    </SwipeableWrap>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: moderateScale(4) },
  time: { fontSize: moderateScale(11), color: '#aaa' },
  action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: moderateScale(13), color: '#fff' },
});
