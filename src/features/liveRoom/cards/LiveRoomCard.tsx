import { StyleSheet, Text, View } from 'react-native';
import { Image, LinearGradient, PressView } from '#/components';
import { toPush } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle } from '#/theme';
import { goToLiveDetail } from '../goToLive';
import { LIVE_STATUS } from '../liveStatus';
import { OwnBadge, StatusLabel } from './CoverLabels';
import { formatAmount } from './formatAmount';

/** A card for a live room in the live square. */
export function LiveRoomCard({ item }: { item: LivePlayerRoom }) {
  const { id, userId, userName, theme, imageUrl, status, popularValue } = item;
  return (
    <View style={styles.card}>
      <PressView accessibilityLabel={theme} style={StyleSheet.absoluteFill} onPress={() => goToLiveDetail(item)}>
        <Image src={imageUrl} backgroundColor="#E4E8EA" style={styles.cover} />
        <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.4)']} end={{ x: 0, y: 1 }} style={styles.shade} />
      </PressView>
      <StatusLabel status={status} />
      <OwnBadge room={item} bottom={72} />
      {status === LIVE_STATUS.living && (
        <View style={styles.watching}>
          <Text style={styles.watchers}>
            <Text style={styles.count}>{formatAmount(popularValue)}</Text>人在看
          </Text>
        </View>
      )}
      <PressView bounce={false} style={styles.anchor} onPress={() => toPush('liveAnchorUserinfo', { id, userId })}>
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  card: { width: 354, height: 440, marginLeft: 14, marginTop: 14 },
  cover: { flex: 1, borderRadius: 12 },
  shade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 100,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  anchor: { position: 'absolute', left: 0, bottom: 0, maxWidth: 210, padding: 14 },
  name: { fontSize: 26, lineHeight: 36, color: '$White' },
  // A view around the text, since Android ignores `pointerEvents` in a text's style.
  watching: { position: 'absolute', right: 14, bottom: 14, pointerEvents: 'none' },
  watchers: { fontSize: 20, lineHeight: 36, color: '$White' },
  count: { fontSize: 28, fontWeight: '$Medium' },
});
