import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { chatOfGroup, markGroupMessageAsRead } from '#/features/chat';
import { useParams, useStackNavigation } from '#/navigation';
import type { GroupInfo } from '#/platform/chat/chatProtocol';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { useGroup } from '../useGroup';
import { ChatRoom } from './ChatRoom';
import { useMessagePages } from './list/useMessagePages';
import { MenuButton } from './MenuButton';
import { sendingTo } from './sending';

interface GroupTitleProps extends Pick<GroupInfo, 'groupName' | 'memberCount'> {
  titleRef: Ref<View>;
}

/** The header's title in a group chat. A long name is truncated, but never the number of members. */
const GroupTitle = ({ groupName, memberCount, titleRef }: GroupTitleProps) => (
  <View ref={titleRef} accessible accessibilityRole="header" style={styles.title}>
    <Text numberOfLines={1} style={[styles.text, styles.name]}>
      {groupName}
    </Text>
    <Text style={styles.text}>{`(${memberCount})`}</Text>
  </View>
);

/** The screen of a group chat. The key gives each group a state of its own, also when another opens in its place. */
export default function MultiUserChatScreen() {
  const { groupID = '' } = useParams('messageMultiUserChat') ?? {};
  return <MultiUserChat key={groupID} groupID={groupID} />;
}

function MultiUserChat({ groupID }: { groupID: string }) {
  const { isGoBack, isMessageCenter } = useParams('messageMultiUserChat') ?? {};
  const navigation = useStackNavigation();
  const { value: info, checkMembership } = useGroup(groupID);
  const titleRef = useTitleFocus(!info);
  const messages = useAppSelector(({ messageReducer }) => messageReducer.groupMessageList[groupID]) ?? [];
  const pageItem = useMessagePages(chatOfGroup(groupID));
  const sending = sendingTo({ groupID }, checkMembership);

  function goGroupCenter() {
    if (isGoBack) navigation.goBack();
    else if (isMessageCenter) navigation.navigate('notification');
    else navigation.navigate('messageGroupChat');
  }

  return (
    <ChatRoom
      isGroup
      chatID={groupID}
      markAsRead={markGroupMessageAsRead}
      title={info && <GroupTitle {...info} titleRef={titleRef} />}
      rightComponent={
        <MenuButton
          label="群組設置"
          onPress={() => {
            if (checkMembership()) navigation.push('messageGroupChatSetting', { groupID });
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

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'baseline', maxWidth: '100%' },
  text: { fontSize: moderateScale(16), color: themeMap.$BlackS },
  name: { flexShrink: 1 },
});
