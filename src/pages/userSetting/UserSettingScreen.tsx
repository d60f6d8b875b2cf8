import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Alert, PageView, SubmitButton, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import { postGetUserInfo, postUpdateUserInfo } from '#/net/endpoints/account';
import { findGone, withLookup } from '#/net/withLookup';
import { useUserInfo } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { AvatarRow } from './components/AvatarRow';
import { FieldEditor } from './components/FieldEditor';
import { ProfileRows } from './components/ProfileRows';
import { SettingRow } from './components/SettingRow';
import { VersionRow } from './components/VersionRow';
import type { TextField } from './editBoxes';
import { askToLogout, logout } from './logout';
import { useUpdateInfo } from './useUpdateInfo';

export default function UserSettingScreen() {
  const navigation = useStackNavigation();
  const updateInfo = useUpdateInfo();
  const userInfo = useUserInfo();
  const [field, setField] = useState<TextField>();
  /** Unsaved texts are kept, so that a reopened editor shows them again. */
  const [typed, setTyped] = useState<Partial<Record<TextField, string>>>({});

  async function closeAccount() {
    const close = () => postUpdateUserInfo({ body: { NewUserInfo: { Status: 2 } } });
    // The service no longer knows the login of a closed account.
    const load = () => postGetUserInfo({ body: { UserID: 0 }, showError: false }).then(({ UserInfo }) => UserInfo);
    const request = () => withLookup<object>(close, () => findGone(load));
    const done = await Toast.showLoadingWhile(() => attempt(request, '註銷失敗，請稍後再試'));
    if (done) await logout();
  }

  function removeUser() {
    Alert.alert('系統警告', '註銷賬號後無法恢復，請謹慎操作', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: closeAccount },
    ]);
  }

  return (
    <PageView>
      <ScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.content}>
        <View style={styles.group}>
          <AvatarRow updateInfo={updateInfo} />
          <ProfileRows onEdit={setField} updateInfo={updateInfo} />
          <VersionRow />
          <SettingRow label="關於Kestro" isLast onPress={() => navigation.push('about')} />
        </View>
        <View style={styles.group}>
          <SettingRow label="註銷賬號" value="註銷後無法恢復，請謹慎操作" isLast onPress={removeUser} />
        </View>
        <SubmitButton text="退出登錄" boxStyle={styles.button} onPress={askToLogout} />
      </ScrollView>
      {field && (
        <FieldEditor
          key={field}
          field={field}
          text={typed[field] ?? userInfo[field] ?? ''}
          onChangeText={(text) => setTyped({ ...typed, [field]: text })}
          onClose={() => setField((open) => (open === field ? undefined : open))}
          updateInfo={updateInfo}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  content: { paddingTop: 20, paddingBottom: 40 },
  group: { marginHorizontal: 24, marginBottom: 20, borderRadius: 20, backgroundColor: '$White' },
  button: { paddingHorizontal: 24 },
});
