import { StyleSheet, Text, View } from 'react-native';
import { PressView, PureSwitch } from '#/components';
import { moderateScale, primaryColor } from '#/theme';
import { textOverVideo } from '../constants';
import type { VideoQualityOption } from '../playAddress';
import { AnimatedPanel, type PanelProps } from './AnimatedPanel';

interface ChoiceProps<Value, Choice = Value> extends PanelProps {
  value: Value;
  onSelectChange: (choice: Choice) => void;
}

const doubleSpeeds = [5, 3, 2, 1.5, 1];

export function PanelDoubleSpeed({ value, onSelectChange, ...panel }: ChoiceProps<number>) {
  return (
    <AnimatedPanel {...panel} label="倍速">
      {doubleSpeeds.map((rate) => (
        <PressView
          key={rate}
          aria-selected={rate === value}
          style={[styles.tile, styles.speed]}
          onPress={() => {
            onSelectChange(rate);
            panel.onClose();
          }}
        >
          <Text style={[styles.speedText, rate === value && styles.chosen]}>{`${rate.toFixed(1)} X`}</Text>
        </PressView>
      ))}
    </AnimatedPanel>
  );
}

type QualityProps = ChoiceProps<string | undefined, VideoQualityOption> & { quality: VideoQualityOption[] };

export function PanelResolutionRatio({ value, quality, onSelectChange, ...panel }: QualityProps) {
  return (
    <AnimatedPanel {...panel} label="清晰度">
      {quality.map((option) => (
        <PressView
          key={option.label}
          aria-selected={option.label === value}
          style={[styles.tile, styles.quality]}
          onPress={() => {
            onSelectChange(option);
            panel.onClose();
          }}
        >
          <Text style={[styles.qualityText, option.label === value && styles.chosen]}>{option.label}</Text>
          <Text style={[styles.text, option.label === value && styles.chosen]}>{option.name}</Text>
        </PressView>
      ))}
    </AnimatedPanel>
  );
}

type Settings = Record<'fills' | 'mute' | 'loop', boolean>;

const SETTINGS: [name: keyof Settings, label: string][] = [
  ['fills', '平鋪模式'],
  ['mute', '靜音播放'],
  ['loop', '循環播放'],
];

export function PanelSetting({ value, onSelectChange, ...panel }: ChoiceProps<Settings>) {
  return (
    <AnimatedPanel {...panel} label="播放設置">
      {SETTINGS.map(([name, label]) => (
        <View key={name} style={styles.setting}>
          <PureSwitch
            accessibilityLabel={label}
            value={value[name]}
            onValueChange={(isOn) => onSelectChange({ ...value, [name]: isOn })}
          />
          <Text style={styles.text}>{label}</Text>
        </View>
      ))}
    </AnimatedPanel>
  );
}

const SPACE = moderateScale(10);

const styles = StyleSheet.create({
  tile: { backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  text: { ...textOverVideo, fontSize: moderateScale(14) },
  chosen: { color: primaryColor },
  speed: {
    flex: 1,
    marginVertical: SPACE,
    marginHorizontal: 2 * SPACE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(6),
  },
  speedText: { ...textOverVideo, fontSize: moderateScale(16), fontWeight: '600' },
  quality: {
    marginTop: SPACE,
    marginHorizontal: SPACE,
    paddingLeft: SPACE,
    paddingVertical: moderateScale(8),
    borderRadius: moderateScale(8),
  },
  qualityText: { ...textOverVideo, fontSize: moderateScale(16), fontWeight: '500' },
  setting: { flexDirection: 'row', alignItems: 'center', gap: SPACE, marginVertical: SPACE, marginLeft: 2 * SPACE },
});
