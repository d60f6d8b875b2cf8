import { useState } from 'react';
import { Toast } from '#/components';
import { chatWithPerson, markC2CMessageAsRead } from '#/features/chat';
import { useParams, useStackNavigation } from '#/navigation';
import { useAppSelector } from '#/store/store';
import { NOT_IN_CHATS, shownName } from '../texts';
import { ChatRoom } from './ChatRoom';
import { useMessagePages } from './list/useMessagePages';
import { MenuButton } from './MenuButton';
import { PrivateMenu } from './PrivateMenu';
import { sendingTo } from './sending';

/** The screen of a private chat. The key gives each chat a state of its own, also when another opens in its place. */
export default function PrivateLetterScreen() {
  const { chatUserId = '', userId } = useParams('messagePrivateLetter') ?? {};
  return <PrivateLetter key={chatUserId || userId} chatUserId={chatUserId} />;
}

function PrivateLetter({ chatUserId }: { chatUserId: string }) {
  const { nickName, isGoBack } = useParams('messagePrivateLetter') ?? {};
  const navigation = useStackNavigation();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const messages = useAppSelector(({ messageReducer }) => messageReducer.c2cMessageList[chatUserId]) ?? [];
  const pageItem = useMessagePages(chatWithPerson(chatUserId));
  const sending = sendingTo({ receiver: chatUserId }, () => {
    if (!chatUserId) Toast.showError(NOT_IN_CHATS);
    return !!chatUserId;
  });

  return (
    <ChatRoom
      chatID={chatUserId}
      markAsRead={markC2CMessageAsRead}
      title={nickName && shownName(nickName)}
      rightComponent={<MenuButton label="聊天選項" onPress={() => setMenuOpen(true)} />}
      messages={messages}
      pageItem={pageItem}
      sending={sending}
      onBack={() => (isGoBack ? navigation.goBack() : navigation.navigate('notification'))}
    >
      <PrivateMenu isVisible={isMenuOpen} onClose={() => setMenuOpen(false)} />
    </ChatRoom>
  );
}
