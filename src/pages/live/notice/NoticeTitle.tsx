import { Text, View } from 'react-native';
import { Countdown, LIVE_STATUS, LiveLabel } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle } from '#/theme';

export function NoticeTitle({ room: { theme, predictTime } }: { room: LivePlayerRoom }) {
  return (
    <View style={styles.block}>
      <Text style={styles.theme}>{theme}</Text>
      <View style={styles.row}>
        <LiveLabel status={LIVE_STATUS.notice} />
        <Countdown predictTime={predictTime} />
      </View>
    </View>
  );
}

export function ProductDivider() {
  return (
    <View style={[styles.row, styles.divider]}>
      <View style={styles.line} />
      <Text style={styles.words}>本次主播推薦以下商品</Text>
      <View style={styles.line} />
    </View>
  );
}

const styles = scaleStyle({
  block: { gap: 18, padding: 28, backgroundColor: '$White' },
  theme: { fontSize: 34, fontWeight: 'bold', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { fontSize: 26, color: '$BlackL' },
  divider: { justifyContent: 'center', paddingTop: 30, paddingBottom: 16 },
  line: { width: 60, height: 1, backgroundColor: '$BlackXL' },
});
