import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { getGroupHistoryMessageList, markGroupMessageAsRead } from '#/features/chat';
import { ignoreError } from '#/platform/ignoreError';
import { setGroupMessageList } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useParams, useStackNavigation } from '#/navigation';
import { useGroup } from '../useGroup';
import { ChatRoom } from './ChatRoom';
import { useMessagePages } from './list/useMessagePages';
import { GroupTitle } from './GroupTitle';
import { MenuButton } from './MenuButton';
import { useSending } from './useSending';

/** The screen of a group chat. */
export default function MultiUserChatScreen() {
  const { groupID = '' } = useParams('messageMultiUserChat') ?? {};
  return <MultiUserChat key={groupID} groupID={groupID} />;
}

function MultiUserChat({ groupID }: { groupID: string }) {
  const { isGoBack, isMessageCenter } = useParams('messageMultiUserChat') ?? {};
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { info, isThere } = useGroup(groupID);
  const messages = useAppSelector(({ messageReducer }) => messageReducer.groupMessageList[groupID]) ?? [];

  const pageItem = useMessagePages({
    enabled: !!groupID,
    getPage: (query) => getGroupHistoryMessageList({ groupID, ...query }),
    store: (message) => dispatch(setGroupMessageList({ groupID, message })),
  });
  const sending = useSending({ groupID }, isThere);

  useEffect(() => {
    if (isFocused && groupID) return () => void markGroupMessageAsRead(groupID).catch(ignoreError);
  }, [isFocused, groupID]);

  function goGroupCenter() {
    if (isGoBack) navigation.goBack();
    else if (isMessageCenter) navigation.navigate('notification');
    else navigation.navigate('messageGroupChat');
  }

  return (
    <ChatRoom
      isGroup
      title={info && <GroupTitle {...info} />}
      rightComponent={
        <MenuButton
          label="群組設置"
          onPress={() => {
            if (isThere()) navigation.navigate('messageGroupChatSetting', { groupID });
          }}
        />
      }
      messages={messages}
      pageItem={pageItem}
      sending={sending}
      onBack={goGroupCenter}
    />
  );
}
