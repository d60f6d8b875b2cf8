import { Text, View } from 'react-native';
import { LIVE_STATUS, LiveLabel } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle } from '#/theme';
import { formatDate } from '#/utils/time/dates';

export const PosterLabel = ({ room: { status, predictTime } }: { room: LivePlayerRoom }) => (
  <View style={styles.pill}>
    <LiveLabel status={status} style={styles.label} />
    {status === LIVE_STATUS.notice && !!predictTime && (
      <Text style={styles.text}>{`${formatDate(predictTime, 'MM.DD HH:mm')}開播`}</Text>
    )}
  </View>
);

const styles = scaleStyle({
  pill: { flexDirection: 'row', borderRadius: 17, backgroundColor: 'rgba(20, 17, 21, 0.6)' },
  label: { borderRadius: 17 },
  text: { paddingHorizontal: 10, fontSize: 20, lineHeight: 34, color: '$White' },
});
