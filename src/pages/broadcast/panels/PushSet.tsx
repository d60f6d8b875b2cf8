import { Pressable, ScrollView, Text } from 'react-native';
import { Icon, ModalPicker, PressView, PureSwitch } from '#/components';
import { reportError } from '#/platform/reportError';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { MAP_REVERB, MAP_VIDEO_QUALITY, MAP_VOICE } from './choices';
import { Panel, type PushPanelProps } from './Panel';

const TITLE = '直播設置';

const SWITCHES = [
  { key: 'setMirror', title: '播放端鏡像' },
  { key: 'turnOnFlashLight', title: '後置閃光燈' },
] as const;

const PICKERS = [
  { key: 'setVideoQuality', title: '畫質偏好', choices: MAP_VIDEO_QUALITY },
  { key: 'setReverb', title: '混響類型', choices: MAP_REVERB },
  { key: 'setVoiceChangerType', title: '變聲類型', choices: MAP_VOICE },
] as const;

export function PushSet({ properties, onChange, ...panel }: PushPanelProps) {
  return (
    <Panel {...panel} label={TITLE} title={<Text style={styles.title}>{TITLE}</Text>}>
      <ScrollView contentContainerStyle={styles.rows}>
        {SWITCHES.map(({ key, title }) => (
          <SwitchRow key={key} title={title} value={properties[key]} onChange={(value) => onChange({ [key]: value })} />
        ))}
        {PICKERS.map(({ key, ...row }) => (
          <PickerRow key={key} {...row} value={properties[key]} onChange={(value) => onChange({ [key]: value })} />
        ))}
      </ScrollView>
    </Panel>
  );
}

interface RowProps<Value> {
  title: string;
  value: Value;
  onChange: (value: Value) => void;
}

/** The whole row can be pressed. Screen readers and keys use the switch itself. */
function SwitchRow({ title, value, onChange }: RowProps<boolean>) {
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.row} onPress={() => onChange(!value)}>
      <Text style={styles.name}>{title}</Text>
      <PureSwitch accessibilityLabel={title} value={value} switchWidthMultiplier={1.7} onValueChange={onChange} />
    </Pressable>
  );
}

function PickerRow({ title, choices, value, onChange }: RowProps<number> & { choices: typeof MAP_VOICE }) {
  const pick = () =>
    ModalPicker.picker(choices, { title, defaultValue: value }).then((next) => onChange(next ?? value), reportError);
  return (
    <PressView bounce={false} style={styles.row} onPress={pick}>
      <Text style={styles.name}>{title}</Text>
      <Text style={styles.value}>{choices.find((choice) => choice.value === value)?.label ?? '-'}</Text>
      <Icon name="right" size={scalePx(32)} color={themeMap.$BlackL} />
    </PressView>
  );
}

const styles = scaleStyle({
  title: { fontSize: 32, color: '$BlackS' },
  rows: { paddingHorizontal: 30, paddingBottom: 30 },
  row: { height: 100, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: '$Divider' },
  name: { flex: 1, fontSize: 28, color: '$BlackS' },
  value: { marginRight: 8, fontSize: 28, color: '$BlackL' },
});
