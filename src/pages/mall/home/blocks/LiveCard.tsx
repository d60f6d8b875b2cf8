import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Image, LinearGradient, PressView } from '#/components';
import { goToLiveRoom, LIVE_KIND, LIVE_STATUS, LiveLabel } from '#/features/liveRoom';
import { toPush } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scalePx, scaleStyle } from '#/theme';
import { formatDate } from '#/utils/time/dates';

const SHADE = ['rgba(0, 0, 0, 0.3)', 'transparent', 'transparent', 'rgba(0, 0, 0, 0.4)'] as const;

function startOrViewers({ status, predictTime, popularValue = 0 }: LivePlayerRoom) {
  if (status === LIVE_STATUS.notice) return `${formatDate(predictTime, 'HH:mm')}开播`;
  return `${popularValue}${status === LIVE_STATUS.replay ? '人看过' : '人'}`;
}

export function LiveCard({ room }: { room: LivePlayerRoom }) {
  // Unlike `goToLiveRoom`, this opens announcements of any kind, and takes a live without a kind for the shop's.
  const open = () =>
    room.status === LIVE_STATUS.notice
      ? toPush('liveNoticeInfo', room)
      : goToLiveRoom({ ...room, kind: room.kind ?? LIVE_KIND.shop });
  return (
    <PressView accessibilityRole="link" style={styles.card} onPress={open}>
      <View style={styles.cover}>
        <Image src={room.imageUrl} style={StyleSheet.absoluteFill} />
        <LinearGradient colors={SHADE} end={{ x: 0, y: 1 }} style={StyleSheet.absoluteFill} />
        <View style={styles.state}>
          <LiveLabel hasDot status={room.status} style={styles.label} />
          <Text numberOfLines={1} style={styles.count}>
            {startOrViewers(room)}
          </Text>
        </View>
        <View style={styles.anchor}>
          <Avatar src={room.avatarUrl} size={scalePx(40)} />
          <Text numberOfLines={1} style={styles.name}>
            {room.userName}
          </Text>
        </View>
      </View>
      <Text numberOfLines={1} style={styles.theme}>
        {room.theme}
      </Text>
    </PressView>
  );
}

const styles = scaleStyle({
  card: { width: 250 },
  cover: { height: 250, justifyContent: 'space-between', overflow: 'hidden', padding: 12, borderRadius: 12 },
  state: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    borderRadius: 17,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  label: { borderRadius: 17 },
  count: { flexShrink: 1, paddingHorizontal: 10, fontSize: 20, lineHeight: 34, color: '$White' },
  anchor: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 22, color: '$White' },
  theme: { marginTop: 12, fontSize: 24, color: '$BlackS' },
});
