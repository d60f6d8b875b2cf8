import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scaleStyle, themeMap } from '#/theme';
import { LIVE_STATUS } from '../liveStatus';

const LOOKS: Partial<Record<number, { text: string; color: string }>> = {
  [LIVE_STATUS.notice]: { text: '預告', color: themeMap.$LiveNotice },
  [LIVE_STATUS.living]: { text: '直播中', color: themeMap.$LiveLiving },
  [LIVE_STATUS.replay]: { text: '回放', color: themeMap.$LiveRecord },
};

interface LiveLabelProps {
  status: number;
  hasDot?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A label for an announced live, a running one or a replay; renders nothing for other states. */
export function LiveLabel({ status, hasDot, style }: LiveLabelProps) {
  const look = LOOKS[status];
  if (!look) return null;
  return (
    <View style={[styles.label, { backgroundColor: look.color }, style]}>
      {hasDot && <View style={styles.dot} />}
      <Text style={styles.text}>{look.text}</Text>
    </View>
  );
}

const styles = scaleStyle({
  label: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderRadius: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '$White' },
  text: { fontSize: 20, lineHeight: 34, color: '$White' },
});
