import { Text } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { openActivityRoom } from '#/features/activityLive';
import { useStackNavigation } from '#/navigation';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { Strip } from './Strip';

/** A row of the events that are being broadcast live. */
export function BlockLive({ source }: { source: ActivityLiveRoom[] }) {
  const navigation = useStackNavigation();
  const more = (
    <PressView hitSlop={10} style={styles.more} onPress={() => navigation.push('activityLive')}>
      <Text style={styles.moreText}>更多</Text>
      <Icon name="right" size={scalePx(24)} color={themeMap.$BlackL} />
    </PressView>
  );
  return (
    <Strip title="活動直播" link={more} contentContainerStyle={styles.tiles}>
      {source.map((room) => (
        <PressView key={room.ID} style={styles.tile} onPress={() => openActivityRoom(room)}>
          <Image src={room.CoverURL} keepsBackground style={styles.cover} />
          <Text numberOfLines={1} style={styles.title}>
            {room.Title}
          </Text>
        </PressView>
      ))}
    </Strip>
  );
}

const styles = scaleStyle({
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 24, color: '$BlackL' },
  tiles: { gap: 10 },
  tile: { width: 270 },
  cover: { height: 160, borderRadius: 10 },
  title: { marginTop: 12, fontSize: 24, color: '#222222' },
});
