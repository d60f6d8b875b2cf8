import { Text, View } from 'react-native';
import { Avatar, Icon, Image, PressView } from '#/components';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import { LIVE_STATUS } from '../liveStatus';
import { OwnBadge, StatusLabel } from './CoverLabels';

interface GiftLiveCardProps {
  item: LivePlayerRoom;
  goToLiveDetail?: (room: LivePlayerRoom) => void;
  /** Called when the anchor's name or picture is pressed. */
  goToIp?: (room: LivePlayerRoom) => void;
}

/** A card for an entertainment live in a two-column list. */
export function GiftLiveCard({ item, goToLiveDetail, goToIp }: GiftLiveCardProps) {
  const { theme, imageUrl, status, predictTime, avatarUrl, userName, popularValue } = item;
  const startTime = status === LIVE_STATUS.notice ? formatDate(predictTime, 'YYYY/MM/DD HH:mm') : '';
  return (
    <View style={styles.card}>
      <PressView bounce={false} onPress={() => goToLiveDetail?.(item)}>
        <View>
          <Image src={imageUrl} resizeMode="stretch" backgroundColor="#E4E8EA" style={styles.cover} />
          <StatusLabel status={status} note={startTime} />
          <OwnBadge room={item} bottom={20} />
        </View>
        <Text numberOfLines={1} style={styles.theme}>
          {theme}
        </Text>
        <View style={styles.popularity}>
          <Icon name="eye" size={scalePx(30)} color={themeMap.$BlackL} />
          <Text numberOfLines={1} style={styles.small}>
            {popularValue}
          </Text>
        </View>
      </PressView>
      <PressView bounce={false} style={styles.anchor} onPress={() => goToIp?.(item)}>
        <Avatar src={avatarUrl} size={scalePx(40)} />
        <Text numberOfLines={1} style={styles.small}>
          {userName}
        </Text>
      </PressView>
    </View>
  );
}

const ROW = { height: 68, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14 } as const;

const styles = scaleStyle({
  card: { width: 354, marginLeft: 14, marginTop: 14, overflow: 'hidden', borderRadius: 12, backgroundColor: '$White' },
  cover: { width: 354, height: 563 },
  theme: { marginTop: 14, marginHorizontal: 14, fontSize: 28, color: '$BlackS' },
  popularity: { ...ROW, alignSelf: 'flex-end', maxWidth: 154 },
  // Lies over the card's own button, since screen readers find no button inside another.
  anchor: { ...ROW, position: 'absolute', left: 0, bottom: 0, maxWidth: 200 },
  small: { flexShrink: 1, fontSize: 22, color: '$BlackL' },
});
