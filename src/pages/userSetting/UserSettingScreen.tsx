import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ActionSheet, Alert, ModalDate, PageView, StatusView, SubmitButton, Toast } from '#/components';
import { useStatusUntilUser, useUpdateInfo } from '#/features/account';
import { compareVersion, openNewRelease } from '#/features/upgrade';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postGetUserInfo, postUpdateUserInfo } from '#/net/endpoints/account';
import { asSuccess, isGone, withLookup } from '#/net/withLookup';
import { device } from '#/platform/device/device';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, scaleStyle } from '#/theme';
import { KEY_DEEDS } from '#/utils/constants';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { getSexInfo, getSexPickerList } from '#/utils/text/gender';
import { dealTime5 } from '#/utils/time/dates';
import { readTime } from '#/utils/time/time';
import { AvatarRow } from './components/AvatarRow';
import { FieldEditor } from './components/FieldEditor';
import { SettingRow } from './components/SettingRow';
import type { TextField } from './editBoxes';
import { askToLogout, logout } from './logout';

function VersionRow() {
  const openToastShow = useTopToast();

  function handleVersion() {
    const { isUpgrade, downloadPage } = compareVersion();
    if (isUpgrade) openNewRelease(downloadPage).catch(reportError);
    else openToastShow('已經是最新版本');
  }
  return (
    <SettingRow label="檢查更新" value={`当前版本 ${device.appVersion}`} hasArrow={false} onPress={handleVersion} />
  );
}

/** Height of the picture's row and six others, kept free while they load: the buttons below must not move. */
const PROFILE_HEIGHT = moderateScale(56 + 6 * 50);

/** The user's profile. Only these rows wait for the record, so that users can sign out even if it fails to load. */
function ProfileRows({ onEdit }: { onEdit: (field: TextField) => void }) {
  const { NickName, Mobile, Sex, BornTime, Email, Detail } = useUserInfo();
  const updateInfo = useUpdateInfo();
  const status = useStatusUntilUser();
  if (status) return <StatusView {...status} style={{ minHeight: PROFILE_HEIGHT }} />;

  const chooseSex = () =>
    ActionSheet.picker(getSexPickerList()).then(({ value }) => updateInfo({ Sex: value }), reportError);

  function chooseBirthday() {
    const defaultValue = BornTime ? readTime(BornTime) : undefined;
    const save = (time: number) => updateInfo({ BornTime: Math.trunc(time / 1000) });
    ModalDate.picker({ defaultValue, maximumDate: Date.now() }).then(save, reportError);
  }

  return (
    <>
      <AvatarRow />
      <SettingRow label="昵稱" value={NickName} onPress={() => onEdit('NickName')} />
      <SettingRow label="手機" value={Mobile || '綁定手機號'} onPress={() => onEdit('Mobile')} />
      <SettingRow label="性別" value={getSexInfo(Sex ?? 0).label} onPress={chooseSex} />
      <SettingRow label="生日" value={BornTime ? dealTime5(BornTime) : ''} onPress={chooseBirthday} />
      <SettingRow label="郵箱" value={Email || '綁定郵箱'} onPress={() => onEdit('Email')} />
      <SettingRow label="介紹" value={Detail} onPress={() => onEdit('Detail')} />
    </>
  );
}

export default function UserSettingScreen() {
  const navigation = useStackNavigation();
  const userInfo = useUserInfo();
  const [field, setField] = useState<TextField>();
  /** Typed texts are kept, so that a reopened editor also shows those that were not saved. */
  const [typed, setTyped] = useState<Partial<Record<TextField, string>>>({});

  async function closeAccount() {
    const close = () => postUpdateUserInfo({ body: { NewUserInfo: { Status: 2 } } }).then(asSuccess);
    // Fails once the account is closed, which confirms the closure if the answer to `close` was lost.
    const load = () => postGetUserInfo({ body: { UserID: 0 }, showError: false }).then(({ UserInfo }) => UserInfo);
    const request = () => withLookup(close, () => isGone(load));
    const done = await Toast.showLoadingWhile(() => attempt(request, '註銷失敗，請稍後再試'));
    if (!done) return;
    await logout();
    // The logout keeps what is remembered of payments, which a closed account no longer needs.
    await appStorage.removeItem(KEY_DEEDS + userInfo.ID);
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
          <ProfileRows onEdit={setField} />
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
          // The user may already have opened another editor.
          onClose={() => setField((open) => (open === field ? undefined : open))}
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
