import { useEffect } from 'react';
import { addChatListener, batched } from '#/features/chat';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { announce } from '#/platform/views/announce';
import { useUserInfo } from '#/store/selectors';
import { lastMessageText } from '../center/lastMessageText';

/** Milliseconds for which messages are collected, so that a busy group leaves time to listen. */
const PAUSE = 2000;

/** Makes screen readers speak what others write in the open chat: the latest message, and how many there are. */
export function useSpokenMessages(chatID: string, isOpen: boolean) {
  const { ChatUserID: ownID = '' } = useUserInfo();
  useEffect(() => {
    if (!isOpen) return;
    let isListening = true;
    const speak = batched((messages: ImMessage[]) => {
      const lastMessage = messages.at(-1)!;
      const text = lastMessage.videoElem ? '視頻' : lastMessageText(lastMessage, ownID);
      // The chat may have closed while messages were collected.
      if (isListening) announce(messages.length > 1 ? `${messages.length} 則新消息，${text}` : text, 'low');
    }, PAUSE);
    const stopListening = addChatListener({
      onRecvNewMessage(message) {
        if (!message.isSelf && (message.groupID ?? message.userID) === chatID) speak(message);
      },
    });
    return () => {
      isListening = false;
      stopListening();
    };
  }, [chatID, isOpen, ownID]);
}
