import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getGroupHistoryMessageList, getGroupsInfo, markGroupMessageAsRead } from '#/features/chat';
import { ignoreError } from '#/platform/ignoreError';
import type { GroupInfo } from '#/platform/vendors/chatProtocol';
import { setGroupMessageList } from '#/store/actions/message';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useParams, useStackNavigation } from '#/utils/navigation';
import { openGroupDismissedTips } from '../openGroupDismissedTips';
import { ChatRoom } from './ChatRoom';
import { useMessagePages } from './list/useMessagePages';
import { MenuButton } from './MenuButton';
import { useSending } from './useSending';

/** The chat of a group. */
export default function MultiUserChatScreen() {
  const { groupID = '' } = useParams('messageMultiUserChat') ?? {};
  return <MultiUserChat key={groupID} groupID={groupID} />;
}

/** Its name and size, asked for again after every event in a group. */
function useGroupInfo(groupID: string, isFocused: boolean) {
  const [info, setInfo] = useState<GroupInfo>();
  const timeStamp = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus.timeStamp);
  const name = useAppSelector(({ messageReducer }) => messageReducer.groupNames[groupID]);
  useEffect(() => {
    if (!isFocused || !groupID) return;
    let isWanted = true;
    getGroupsInfo([groupID]).then(({ success, data }) => {
      if (isWanted && success) setInfo(data?.[0]?.groupInfo);
    }, ignoreError);
    return () => {
      isWanted = false;
    };
  }, [groupID, isFocused, timeStamp]);
  return info && { ...info, groupName: name ?? info.groupName };
}

function MultiUserChat({ groupID }: { groupID: string }) {
  const { isGoBack, isMessageCenter } = useParams('messageMultiUserChat') ?? {};
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const info = useGroupInfo(groupID, isFocused);
  const messages = useAppSelector(({ messageReducer }) => messageReducer.groupMessageList[groupID]) ?? [];
  const isDismissed = useAppSelector(({ messageReducer }) => !!messageReducer.groupOperationStatus[groupID]);

  /** Says so when the group is no more. */
  function isThere() {
    if (isDismissed) openGroupDismissedTips();
    return !isDismissed;
  }

  const pages = useMessagePages({
    enabled: !!groupID,
    getPage: (query) => getGroupHistoryMessageList({ groupID, ...query }),
    store: (message) => dispatch(setGroupMessageList({ groupID, message })),
  });
  const sending = useSending({ groupID }, isThere);

  useEffect(() => {
    if (isFocused && isDismissed) openGroupDismissedTips();
  }, [isFocused, isDismissed]);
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
      title={info && `${info.groupName}(${info.memberCount})`}
      rightComponent={
        <MenuButton
          label="群組設置"
          onPress={() => {
            if (isThere()) navigation.navigate('messageGroupChatSetting', { groupID });
          }}
        />
      }
      messages={messages}
      pages={pages}
      sending={sending}
      onBack={goGroupCenter}
    />
  );
}
