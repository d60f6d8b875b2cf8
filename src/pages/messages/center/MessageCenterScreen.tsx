import { useRef } from 'react';
import { Content, FlatList, type ListHandle } from '#/components';
import { SwipeableWraps } from '#/platform/views/SwipeableWrap';
import { useStackNavigation } from '#/navigation';
import { CategoryRows } from './CategoryRows';
import { ConversationRow } from './ConversationRow';
import { useConversationActions } from './useConversationActions';
import { useConversations } from './useConversations';

/** The message centre: notices by type, followed by the user's chats. */
export default function MessageCenterScreen() {
  const navigation = useStackNavigation();
  const list = useRef<ListHandle>(null);
  const conversations = useConversations();
  const { listProps, isLogin, isFocused } = conversations;
  const actions = useConversationActions(conversations, list, isFocused);

  return (
    <Content onBack={() => navigation.navigate('HomeMy')}>
      <SwipeableWraps>
        <FlatList
          ref={list}
          keepsPlace
          {...listProps}
          ListHeaderComponent={<CategoryRows />}
          ListEmptyComponent={isLogin ? undefined : null}
          renderItem={({ item }) => <ConversationRow conversation={item} isFocused={isFocused} {...actions} />}
        />
      </SwipeableWraps>
    </Content>
  );
}
