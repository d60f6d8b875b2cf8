import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Content, PressView, TextInput, Toast } from '#/components';
import { attemptInChats, setGroupInfo } from '#/features/chat';
import { useParams, useStackNavigation } from '#/navigation';
import { useGroupNames } from '#/store/selectors';
import { setGroupNames } from '#/store/slices/messageReducer';
import { useAppDispatch } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { GroupAvatar } from '../components/GroupAvatar';
import { cutGroupName } from '../texts';
import { useGroup } from '../useGroup';

export default function GroupNameScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { groupID = '', title = '', groupType = 'Work' } = useParams('messageGroupName') ?? {};
  const { checkMembership } = useGroup(groupID);
  const current = useGroupNames()[groupID] ?? title;
  const [text, setText] = useState(current);
  const groupName = text.trim();
  const isNew = groupName !== '' && groupName !== current.trim();

  async function rename() {
    if (!checkMembership() || !isNew) return;
    if (cutGroupName(groupName) !== groupName) return Toast.showInfo('群聊名稱最多10個漢字或30個字母');
    const change = () => setGroupInfo({ groupID, groupType, groupName });
    const renamed = await Toast.showLoadingWhile(() => attemptInChats(change, '修改失敗，請稍後再試'));
    if (!renamed) return;
    dispatch(setGroupNames({ [groupID]: groupName }));
    navigation.goBack();
    Toast.showSuccess('修改成功');
  }
  return (
    <Content title="" onBack={() => checkMembership() && navigation.goBack()}>
      <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
        <Text accessibilityRole="header" style={styles.heading}>
          修改群聊名稱
        </Text>
        <Text style={styles.note}>修改群聊名稱後，將在群內通知其他成員</Text>
        <View style={styles.row}>
          <GroupAvatar groupID={groupID} />
          <TextInput
            autoFocus
            defaultValue={current}
            placeholder="請輸入群聊名稱"
            style={styles.input}
            onChangeText={setText}
          />
        </View>
        <PressView style={[styles.button, isNew && styles.ready]} onPress={rename}>
          <Text style={[styles.buttonText, isNew && styles.readyText]}>完成</Text>
        </PressView>
      </ScrollView>
    </Content>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: moderateScale(40), fontSize: moderateScale(20), fontWeight: '500', textAlign: 'center' },
  note: { marginTop: moderateScale(10), fontSize: moderateScale(13), textAlign: 'center', color: '#999' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    margin: moderateScale(20),
    paddingVertical: moderateScale(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#e8e8e8',
  },
  input: { flex: 1, height: moderateScale(44), fontSize: moderateScale(16) },
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: moderateScale(160),
    height: moderateScale(42),
    marginTop: moderateScale(20),
    borderRadius: moderateScale(6),
    backgroundColor: '#eceef0',
  },
  ready: { backgroundColor: themeMap.$Primary },
  buttonText: { fontSize: moderateScale(15), color: '#aaa' },
  readyText: { color: '#fff' },
});
