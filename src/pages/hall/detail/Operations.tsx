import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { attempt } from '#/net/attempt';
import type { Resource } from '#/net/contract/hall';
import { setHallPlayCollect, setHallPlayLike } from '#/net/endpoints/hall';
import { isSuccess } from '#/net/returnCodes';
import { emitEvent } from '#/utils/appEvents';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { toastCenterShow } from '#/utils/toasts';
import subtitle from '../assets/subtitle.svg';
import { onLoginAlert } from './prompts';
import { reportBehaviour } from './reportBehaviour';

const ON = 1;
const OFF = 2;
const SIZE = moderateScale(22);

const MARKS = {
  LikeType: {
    name: '點贊',
    icon: 'thumb-up',
    send: (ResourceID: number, LikeType: 1 | 2) => setHallPlayLike({ body: { ResourceID, LikeType } }),
    behaviours: { [ON]: 'like', [OFF]: 'unlike' },
  },
  CollectType: {
    name: '收藏',
    icon: 'star',
    send: (ResourceID: number, CollectType: 1 | 2) => setHallPlayCollect({ body: { ResourceID, CollectType } }),
    behaviours: { [ON]: 'collect', [OFF]: undefined },
  },
} as const;

interface MarkedProgramme {
  resource: Resource;
  onChange: (change: Partial<Resource>) => void;
}

export function Operations({ onDiscuss, ...programme }: MarkedProgramme & { onDiscuss: () => void }) {
  const navigation = useStackNavigation();
  const uploadSubtitles = () => navigation.navigate('uploadSubtitles', { sourceId: programme.resource.ID });
  return (
    <View style={styles.row}>
      <Operation name="去討論" onPress={onDiscuss}>
        <Icon name="chat" size={SIZE} />
      </Operation>
      <View style={styles.space} />
      <Operation name="上傳字幕" onPress={() => onLoginAlert('登錄後才能上傳字幕哦', uploadSubtitles)}>
        <Image src={subtitle} style={styles.icon} />
      </Operation>
      <Mark {...programme} field="CollectType" />
      <Mark {...programme} field="LikeType" />
    </View>
  );
}

function Mark({ resource, onChange, field }: MarkedProgramme & { field: keyof typeof MARKS }) {
  const { name, icon, send, behaviours } = MARKS[field];
  const isOn = resource[field] === ON;
  const isSending = useRef(false);

  async function toggle() {
    if (isSending.current) return;
    isSending.current = true;
    const wanted = isOn ? OFF : ON;
    const done = await attempt(() => send(resource.ID, wanted), `${name}失敗，請稍後再試`);
    isSending.current = false;
    if (!done) return;
    if (!isSuccess(done.answer)) return toastCenterShow({ message: `${name}失敗` });
    toastCenterShow({ message: name + (isOn ? '取消' : '成功') });
    onChange({ [field]: wanted });
    if (isOn && field === 'CollectType') emitEvent('FAVORITE_REMOVED');
    const behaviour = behaviours[wanted];
    if (behaviour) reportBehaviour(resource.ID, behaviour);
  }

  return (
    <Operation name={isOn ? `取消${name}` : name} onPress={() => onLoginAlert(`登錄後才能${name}哦`, toggle)}>
      <Icon name={isOn ? `${icon}-filled` : icon} size={SIZE} color={isOn ? themeMap.$Primary : '#333'} />
    </Operation>
  );
}

const Operation = ({ name, ...rest }: { name: string; onPress: () => void; children: ReactNode }) => (
  <PressView {...rest} accessibilityLabel={name} style={styles.operation} />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: moderateScale(6),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  space: { flex: 1 },
  operation: { padding: moderateScale(10) },
  icon: { width: SIZE, height: SIZE },
});
