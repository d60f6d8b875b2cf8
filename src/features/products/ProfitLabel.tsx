import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { CardWords } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { scaleStyle } from '#/theme';

interface Look {
  label: string;
  color: string;
  prefix: string;
}

const LOOKS: Partial<Record<string, Look>> = {
  pollen: { label: 'Pellu幣', color: '#D9AC75', prefix: '' },
  rewardGold: { label: '贈', color: '#FF4F4F', prefix: '金幣' },
  deduction: { label: '贈', color: '#FF4F4F', prefix: 'HK$' },
};

const OTHER: Look = { label: '默認', color: '#FE0032', prefix: '' };

interface ProfitLabelProps {
  /** Kind of reward, which determines the label's look: "pollen", "rewardGold" or "deduction". */
  type?: string;
  value?: number | string;
  style?: StyleProp<ViewStyle>;
}

/** A label for one reward of a product. Renders nothing for a reward of zero, and in builds without rewards. */
export function ProfitLabel({ type = 'pollen', value = 0, style }: ProfitLabelProps) {
  if (!buildConfig.isContains || !Number(value)) return null;
  const { label, color, prefix } = LOOKS[type] ?? OTHER;
  return (
    <CardWords style={[styles.box, { borderColor: color }, style]}>
      <Text style={[styles.text, styles.label, { backgroundColor: color }]}>{label}</Text>
      <Text style={[styles.text, { color }]}>{prefix + value}</Text>
    </CardWords>
  );
}

const styles = scaleStyle({
  box: { height: 28, flexDirection: 'row', overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth, borderRadius: 6 },
  text: { paddingHorizontal: 6, fontSize: 20, lineHeight: 27 },
  label: { color: '$White' },
});
