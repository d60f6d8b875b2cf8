import { useRef } from 'react';
import { View } from 'react-native';
import { Content, FlatList, Icon, type ListHandle } from '#/components';
import { SwipeableWraps } from '#/platform/views/SwipeableWrap';
import { useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/navigation';
import { CategoryIcon } from '../components/CategoryIcon';
import { UnreadBadge } from '../components/UnreadBadge';
import { items } from './categories';
import { CenterRow } from './CenterRow';
import { ConversationRow } from './ConversationRow';
import { useConversationActions } from './useConversationActions';
import { useConversations } from './useConversations';

/** A row for each type of notice, and one that opens the user's chat groups. */
function CategoryRows() {
  const navigation = useStackNavigation();
  const messageItems = useAppSelector(({ messageReducer }) => messageReducer.messageItems);
  return (
    <View>
      {items.map(({ type, key, label, route }) => {
        const stat = key === 'groupChat' ? undefined : messageItems[type];
        return (
          <CenterRow
            key={key}
            picture={<CategoryIcon name={key} />}
            title={label}
            line={stat?.Content}
            onPress={() =>
              route === 'messageGroupChat' ? navigation.push(route, { isGoBack: true }) : navigation.push(route)
            }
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
