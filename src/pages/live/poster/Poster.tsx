import { StyleSheet, Text, View } from 'react-native';
import { Image, PosterAvatar, PosterPicture, QRCode } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { LIVE_STATUS, LiveLabel } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { useShopUser } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import artwork from '../assets/poster.svg';

const PosterLabel = ({ room: { status, predictTime } }: { room: LivePlayerRoom }) => (
  <View style={styles.pill}>
    <LiveLabel status={status} style={styles.label} />
    {status === LIVE_STATUS.notice && !!predictTime && (
      <Text style={styles.text}>{`${formatDate(predictTime, 'MM.DD HH:mm')}開播`}</Text>
    )}
  </View>
);

export function Poster({ room }: { room: LivePlayerRoom }) {
  const sharerAvatar = useShopUser()?.avatarUrl;
  return (
    <View style={styles.poster}>
      <Image src={artwork} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <View style={[styles.row, styles.sharer]}>
        <PosterAvatar src={sharerAvatar} size={scalePx(58)} style={styles.ring} />
        <Text style={styles.invitation}>邀請您一起看直播</Text>
      </View>
      <View style={styles.panel}>
        <View>
          <PosterPicture src={room.imageUrl} style={styles.cover} />
          <View style={[styles.row, styles.foot]}>
            <View style={[styles.row, styles.anchor]}>
              <PosterAvatar src={room.avatarUrl} size={scalePx(40)} />
              <Text numberOfLines={1} style={styles.name}>
                {room.userName}
              </Text>
            </View>
            <PosterLabel room={room} />
          </View>
        </View>
        <Text numberOfLines={1} style={styles.theme}>
          {room.theme}
        </Text>
      </View>
      <View style={styles.code}>
        <QRCode value={buildConfig.DOWNLOAD_PAGE} size={scalePx(131)} />
      </View>
    </View>
  );
}

const styles = scaleStyle({
  poster: { width: 520, height: 871, alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  sharer: { width: 463, height: 98, gap: 14 },
  ring: { borderWidth: 1, borderColor: '$White' },
  invitation: { fontSize: 26, color: '$White' },
  panel: { width: 463, padding: 14, borderRadius: 12, backgroundColor: '$White' },
  cover: { width: 435, height: 435, borderRadius: 8, backgroundColor: '$PageBg' },
  foot: { position: 'absolute', left: 10, right: 10, bottom: 17, justifyContent: 'space-between' },
  anchor: { gap: 6, paddingRight: 12, borderRadius: 20, backgroundColor: 'rgba(20, 17, 21, 0.6)' },
  name: { maxWidth: 100, fontSize: 20, color: '$White' },
  theme: { marginTop: 14, fontSize: 26, lineHeight: 44, fontWeight: '$Medium', color: '$BlackS' },
  code: { position: 'absolute', left: 42, bottom: 55 },
  pill: { flexDirection: 'row', borderRadius: 17, backgroundColor: 'rgba(20, 17, 21, 0.6)' },
  label: { borderRadius: 17 },
  text: { paddingHorizontal: 10, fontSize: 20, lineHeight: 34, color: '$White' },
});
