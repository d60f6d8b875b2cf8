import { type RefObject, useRef, useState } from 'react';
import { View } from 'react-native';
import { Content, FlatList, Icon, type ListHandle } from '#/components';
import { deleteConversation, markC2CMessageAsRead, markGroupMessageAsRead, pinConversationRes } from '#/features/chat';
import { useStackNavigation } from '#/navigation';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { delC2CMessageList, delGroupMessageList } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useDelayed } from '#/utils/hooks/hooks';
import { CategoryIcon } from '../components/CategoryIcon';
import { UnreadBadge } from '../components/UnreadBadge';
import { categories } from './categories';
import { CenterRow, ROW_HEIGHT } from './CenterRow';
import { ConversationRow } from './ConversationRow';
import { pin, unpin } from './order';
import { useConversations } from './useConversations';

/** The actions of a conversation's row. The list changes only after the service has confirmed them. */
function useConversationActions(
  { isFocused, rows, setRows, updateRows, removeRows }: ReturnType<typeof useConversations>,
  list: RefObject<ListHandle | null>,
) {
  const dispatch = useAppDispatch();
  /** The place to which a conversation has just moved, and to which the list will scroll. */
  const [target, setTarget] = useState<'top' | 'belowPinned'>();
  // Counted here, because `togglePin` would otherwise change with `rows`, and render every row again.
  useDelayed(isFocused && !!target, 300, () => {
    const rowsAbove = target === 'top' ? 0 : rows.filter(({ isPinned }) => isPinned).length;
    // The offset leaves out the list's header, so that the conversation appears below the top edge, not at it.
    list.current?.scrollToOffset({ offset: rowsAbove * ROW_HEIGHT });
    setTarget(undefined);
  });

  return {
    async markRead({ conversationID, groupID, userID = '', unreadCount }: Conversation) {
      if (!unreadCount) return;
      const marking = groupID ? markGroupMessageAsRead(groupID) : markC2CMessageAsRead(userID);
      const answer = await marking.catch(reportError);
      if (!answer?.success) return;
      updateRows(
        (row) => row.conversationID === conversationID,
        (row) => ({ ...row, unreadCount: 0 }),
      );
    },
    async togglePin(conversation: Conversation) {
      const { conversationID, isPinned } = conversation;
      const answer = await pinConversationRes({ conversationID, isPinned: !isPinned }).catch(reportError);
      if (!answer?.success) return;
      setRows((shown) => (isPinned ? unpin(shown, conversation) : pin(shown, conversation)));
      setTarget(isPinned ? 'belowPinned' : 'top');
    },
    /** The service deletes the conversation's messages, too. */
    async remove({ conversationID, groupID, userID: chatUserId = '' }: Conversation) {
      const answer = await deleteConversation(conversationID).catch(reportError);
      if (!answer?.success) return;
      removeRows((row) => row.conversationID === conversationID);
      dispatch(groupID ? delGroupMessageList({ groupID }) : delC2CMessageList({ chatUserId }));
    },
  };
}

/** A row for each type of notice, and one that opens the user's chat groups. */
function CategoryRows() {
  const navigation = useStackNavigation();
  const messageItems = useAppSelector(({ messageReducer }) => messageReducer.messageItems);
  return (
    <View>
      {categories.map((category) => {
        const { type, key, label, route } = category;
        const opensGroups = route === 'messageGroupChat';
        // The service counts group chats, too, but their unread messages show at the conversations below.
        const stat = opensGroups ? undefined : messageItems[type];
        return (
          <CenterRow
            key={key}
            picture={<CategoryIcon category={category} />}
            title={label}
            subtitle={stat?.Content}
            onPress={() => (opensGroups ? navigation.push(route, { isGoBack: true }) : navigation.push(route))}
          >
            <UnreadBadge count={stat?.UnreadCount ?? 0} />
            <Icon name="right" size={20} color="#bbb" />
          </CenterRow>
        );
      })}
    </View>
  );
}

/** The message centre: notices by type, followed by the user's chats. */
export default function MessageCenterScreen() {
  const navigation = useStackNavigation();
  const list = useRef<ListHandle>(null);
  const conversations = useConversations();
  const actions = useConversationActions(conversations, list);

  return (
    <Content onBack={() => navigation.navigate('HomeMy')}>
      <FlatList
        ref={list}
        keepsPlace
        {...conversations.listProps}
        ListHeaderComponent={<CategoryRows />}
        renderItem={({ item }) => <ConversationRow conversation={item} {...actions} />}
      />
    </Content>
  );
}
