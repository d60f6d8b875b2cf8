import dayjs from 'dayjs';
import { Text, View } from 'react-native';
import { LIVE_STATUS } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle, themeMap } from '#/utils/theme';

const LABELS: Partial<Record<number, { text: string; color: string }>> = {
  [LIVE_STATUS.notice]: { text: '預告', color: themeMap.$LiveNotice },
  [LIVE_STATUS.living]: { text: '直播中', color: themeMap.$LiveLiving },
  [LIVE_STATUS.replay]: { text: '回放', color: themeMap.$LiveRecord },
};

export function PosterLabel({ room: { status, predictTime } }: { room: LivePlayerRoom }) {
  const label = LABELS[status];
  if (!label) return null;
  return (
    <View style={styles.pill}>
      <View style={[styles.pill, { backgroundColor: label.color }]}>
        <Text style={styles.text}>{label.text}</Text>
      </View>
      {status === LIVE_STATUS.notice && !!predictTime && (
        <Text style={styles.text}>{`${dayjs(predictTime).format('MM.DD HH:mm')}開播`}</Text>
      )}
    </View>
  );
}

const styles = scaleStyle({
  pill: { flexDirection: 'row', borderRadius: 18, backgroundColor: 'rgba(20, 17, 21, 0.6)' },
  text: { paddingHorizontal: 10, fontSize: 20, lineHeight: 36, color: '$White' },
});
