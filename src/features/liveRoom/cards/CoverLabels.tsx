import { Text, View } from 'react-native';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { canBroadcast } from '../goToLive';
import { LIVE_STATUS } from '../liveStatus';

const { notice, living, ended, replay, resting } = LIVE_STATUS;

const DEFAULT_LABEL = { text: '直播中', color: themeMap.$Primary };

const LABELS: Partial<Record<number, { text: string; color: string }>> = {
  [notice]: { text: '預告', color: '#FFD600' },
  [ended]: { text: '結束', color: 'rgba(0, 0, 0, 0.6)' },
  [replay]: { text: '直播回放', color: '#FE8136' },
  [resting]: { text: '休息中', color: 'rgba(0, 0, 0, 0.6)' },
};

const OWN_BADGES: Partial<Record<number, string>> = { [notice]: '開始直播', [living]: '繼續直播' };

/** The state of a live at the top left of its cover; `note` is further text beside it. */
export function StatusLabel({ status, note }: { status: number; note?: string }) {
  const { text, color } = LABELS[status] ?? DEFAULT_LABEL;
  return (
    <View style={[styles.pill, styles.status]}>
      <Text style={[styles.text, styles.label, { backgroundColor: color }, status === notice && styles.dark]}>
        {text}
      </Text>
      {!!note && <Text style={[styles.text, styles.note]}>{note}</Text>}
    </View>
  );
}

/** A badge on the covers of the user's own announced and running lives. `bottom` is in design px. */
export function OwnBadge({ room, bottom }: { room: LivePlayerRoom; bottom: number }) {
  const text = useAppSelector((state) => canBroadcast(state, room) && OWN_BADGES[room.status]);
  if (!text) return null;
  return (
    <View style={[styles.pill, { bottom: scalePx(bottom) }]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = scaleStyle({
  pill: {
    position: 'absolute',
    left: 14,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 18,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
    pointerEvents: 'none',
  },
  status: { top: 14, maxWidth: '96%', alignItems: 'flex-start' },
  note: { flexShrink: 1 },
  text: { paddingHorizontal: 14, fontSize: 22, lineHeight: 36, color: '$White' },
  label: { overflow: 'hidden', borderRadius: 18 },
  dark: { color: '$BlackS' },
});
