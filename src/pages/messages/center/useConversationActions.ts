import { type RefObject, useState } from 'react';
import type { ListHandle } from '#/components';
import { deleteConversation, markC2CMessageAsRead, markGroupMessageAsRead, pinConversationRes } from '#/features/chat';
import { reportError } from '#/platform/reportError';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { useDelayed } from '#/utils/hooks/hooks';
import type { InfinityList } from '#/loading';
import { ROW_HEIGHT } from './CenterRow';
import { pin, unpin } from './order';

type Conversations = Pick<InfinityList<Conversation>, 'rows' | 'setRows' | 'updateRows' | 'removeRows'>;

/** The actions of a conversation's row. The list changes only after the service has confirmed them. */
export function useConversationActions(
  { rows, setRows, updateRows, removeRows }: Conversations,
  list: RefObject<ListHandle | null>,
  isFocused: boolean,
) {
  /** The offset to scroll to after a conversation has moved. */
  const [offset, setOffset] = useState<number>();
  useDelayed(isFocused && offset !== undefined, 300, () => {
    list.current?.scrollToOffset({ offset: offset ?? 0 });
    setOffset(undefined);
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
      const pinned = rows.filter((row) => row.isPinned).length;
      // Scrolls to the conversation's new place, which is visible below the rows for notices.
      setOffset(isPinned ? (pinned - 1) * ROW_HEIGHT : 0);
    },
    async remove({ conversationID }: Conversation) {
      const answer = await deleteConversation(conversationID).catch(reportError);
      if (answer?.success) removeRows((row) => row.conversationID === conversationID);
    },
  };
}
