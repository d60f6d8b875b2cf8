import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { useTimeLeft } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle } from '#/utils/theme';

export function NoticeTitle({ room: { theme, predictTime } }: { room: LivePlayerRoom }) {
  return (
    <View style={styles.block}>
      <Text style={styles.theme}>{theme}</Text>
      <View style={styles.row}>
        <Text style={styles.label}>預告</Text>
        <Countdown target={predictTime} />
      </View>
    </View>
  );
}

function Countdown({ target }: { target: LivePlayerRoom['predictTime'] }) {
  const timeLeft = useTimeLeft(target);
  return (
    <Text role="timer" style={styles.words}>
      倒計時
      {timeLeft.map(([unit, value]) => (
        <Fragment key={unit}>
          <Text style={styles.number}>{` ${value} `}</Text>
          {unit}
        </Fragment>
      ))}
    </Text>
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
  label: {
    paddingHorizontal: 12,
    overflow: 'hidden',
    borderRadius: 6,
    fontSize: 22,
    lineHeight: 36,
    color: '$White',
    backgroundColor: '$LiveNotice',
  },
  words: { fontSize: 26, color: '$BlackL' },
  number: { fontWeight: 'bold', fontVariant: ['tabular-nums'], color: '#61ba55' },
  divider: { justifyContent: 'center', paddingTop: 30, paddingBottom: 16 },
  line: { width: 60, height: 1, backgroundColor: '$BlackXL' },
});
