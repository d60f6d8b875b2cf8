import { StyleSheet, Text } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Alert, Avatar, Icon, PressView, Sheet, Toast } from '#/components';
import { attemptInChats, clearC2CHistoryMessage, privateChatWith } from '#/features/chat';
import { pushOrReturn, useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { delC2CMessageList } from '#/store/slices/messageReducer';
import { useAppDispatch } from '#/store/store';
import { moderateScale } from '#/theme';
import { shownName } from '../texts';

export function PrivateMenu({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const {
    avatar,
    nickName,
    // A text if a web page has opened the chat; the picker for a new group then does not select the partner.
    userId = 0,
    chatUserId = '',
    isInterrelation = true,
  } = useParams('messagePrivateLetter') ?? {};
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();

  function goSelfMediaCenter() {
    if (userId) pushOrReturn('SelfMedia', { ID: Number(userId) }, 'ID');
  }

  async function handleCreateGroupChat() {
    const openPicker = () => navigation.navigate('selectContactPerson', { isCreate: true, userId });
    if (isInterrelation) return openPicker();
    // The other person may have followed the user since the chat was opened.
    const load = () => postGetHeadlineUserInfo({ body: { HeadlineUserID: Number(userId) }, showError: false });
    const loaded = await Toast.showLoadingWhile(() => attempt(load, '加載失敗，請稍後再試'));
    if (!loaded || !navigation.isFocused()) return;
    const { UserInfo = {} } = loaded.answer;
    if (privateChatWith(UserInfo).isInterrelation) return openPicker();
    Alert.alert('溫馨提示', '對方未關註妳，暫不能邀請TA發起群聊？', [{ text: '關閉', style: 'cancel' }]);
  }

  async function cleanHistory() {
    const clear = () => clearC2CHistoryMessage(chatUserId);
    const cleared = await Toast.showLoadingWhile(() => attemptInChats(clear, '清空失敗，請稍後再試'));
    if (!cleared) return;
    onClose();
    dispatch(delC2CMessageList({ chatUserId }));
  }

  const handleCleanChatHistoryMessage = () =>
    Alert.alert('溫馨提示', '確定要清空當前的所有聊天記錄嗎？', [
      { text: '不清空', style: 'cancel' },
      { text: '確定', onPress: cleanHistory },
    ]);

  return (
    <Sheet
      isVisible={isVisible}
      backdropOpacity={0.1}
      accessibilityLabel="聊天選項"
      style={styles.card}
      onClose={onClose}
    >
      <PressView style={styles.row} onPress={goSelfMediaCenter}>
        <Avatar src={avatar} size={moderateScale(50)} />
        <Text numberOfLines={2} style={styles.name}>
          {shownName(nickName)}
        </Text>
        <Icon name="right" size={20} color="#999" />
      </PressView>
      <MenuRow icon="plus" text="發起群聊" onPress={handleCreateGroupChat} />
      <MenuRow icon="chat" text="返回消息中心" onPress={() => navigation.popTo('notification')} />
      <MenuRow icon="delete" text="清空聊天記錄" onPress={handleCleanChatHistoryMessage} />
    </Sheet>
  );
}

const MenuRow = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <PressView style={[styles.row, styles.next]} onPress={onPress}>
    <Icon name={icon} size={moderateScale(22)} />
    <Text style={styles.text}>{text}</Text>
  </PressView>
);

const styles = StyleSheet.create({
  card: {
    margin: moderateScale(10),
    paddingHorizontal: moderateScale(15),
    paddingBottom: 0,
    borderRadius: moderateScale(10),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(12), paddingVertical: moderateScale(14) },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#eee' },
  name: { flex: 1, fontSize: moderateScale(16), color: '#333' },
  text: { fontSize: moderateScale(15), color: '#333' },
});
