import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconProps, PressView, Sheet } from '#/components';
import { useRequest } from '#/loading';
import { toNavigate, toPush } from '#/navigation';
import { configured } from '#/platform/vendors/configured';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, themeMap } from '#/theme';
import { getCreateDraft } from './createDrafts';
import { startLive, startMicroVideo } from './startCreation';

export interface CreationCenterHandle {
  showCreateModal(visible: boolean): void;
}

interface Entry {
  label: string;
  icon: IconProps['name'];
  color: string;
  start: () => void;
}

const WRITING: Entry[] = [
  { label: '微頭條', icon: 'chat', color: '#FF9F43', start: () => toPush('microNewsCreate') },
  { label: '資訊', icon: 'pencil', color: themeMap.$Brand, start: () => toPush('MicroNewsAndVideoCreate') },
];
const FILMING: Entry[] = [
  { label: '微視頻', icon: 'short-video', color: themeMap.$Primary, start: startMicroVideo },
  ...(configured.broadcasting ? [{ label: '直播', icon: 'camera', color: '#9B6BFF', start: startLive } as const] : []),
];

interface CreationCenterProps {
  onlyShowCreateVideo?: boolean;
  ref: Ref<CreationCenterHandle>;
}

/** The sheet that lists everything a user can create. */
export function CreationCenter({ onlyShowCreateVideo, ref }: CreationCenterProps) {
  const isLogin = useIsLogin();
  const ID = useUserInfo().ID ?? 0;
  const [isVisible, setVisible] = useState(false);
  const { value: drafts = [] } = useRequest(() => getCreateDraft(ID), { key: ID, enabled: isVisible });
  useImperativeHandle(ref, () => ({ showCreateModal: setVisible }));

  const hide = () => setVisible(false);
  function choose(start: () => void) {
    hide();
    // The editors' routes also ask for the login, but only after a video has been picked.
    if (isLogin) start();
    else toPush('Login');
  }

  return (
    <Sheet coverScreen isVisible={isVisible} accessibilityLabel="發布" style={styles.sheet} onClose={hide}>
      <PressView style={styles.drafts} onPress={() => choose(() => toNavigate('DraftBox'))}>
        <Text style={styles.label}>{drafts.length ? `草稿箱(${drafts.length})` : '草稿箱'}</Text>
      </PressView>
      <View style={styles.entries}>
        {(onlyShowCreateVideo ? FILMING : [...WRITING, ...FILMING]).map(({ label, icon, color, start }) => (
          <PressView key={label} style={styles.entry} onPress={() => choose(start)}>
            <View style={[styles.disc, { backgroundColor: color }]}>
              <Icon name={icon} size={moderateScale(26)} color="#fff" />
            </View>
            <Text style={styles.label}>{label}</Text>
          </PressView>
        ))}
      </View>
      <PressView accessibilityLabel="關閉" style={styles.close} onPress={hide}>
        <Icon name="close" size={moderateScale(22)} color={themeMap.$Primary} />
      </PressView>
    </Sheet>
  );
}

const DISC = moderateScale(52);

const styles = StyleSheet.create({
  sheet: { minHeight: moderateScale(200) },
  drafts: { alignSelf: 'flex-end', padding: moderateScale(14) },
  entries: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  entry: { width: '25%', alignItems: 'center', gap: moderateScale(8) },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: moderateScale(13), color: '#333' },
  close: { alignSelf: 'center', padding: moderateScale(14) },
});
