import { Text, View } from 'react-native';
import { Button, Icon, ImageBackground, PressView } from '#/components';
import { Countdown, LIVE_STATUS, LiveLabel } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';

interface AnchorStatusItemProps {
  item: LivePlayerRoom;
  isAudience: boolean;
  onOpen: () => void;
}

/** A card for a live. A running live has a button; on a notice or a replay the whole card is pressable. */
export function AnchorStatusItem({ item, isAudience, onOpen }: AnchorStatusItemProps) {
  const title = <Text style={styles.title}>{item.theme}</Text>;
  if (item.status !== LIVE_STATUS.living) {
    return (
      <PressView accessibilityRole="link" bounce={false} style={styles.card} onPress={onOpen}>
        {title}
        {item.status === LIVE_STATUS.notice ? (
          <View style={styles.row}>
            <LiveLabel status={item.status} />
            <Countdown predictTime={item.predictTime} />
          </View>
        ) : (
          <Replay {...item} />
        )}
      </PressView>
    );
  }
  return (
    <View role="group" aria-label={item.theme} style={styles.card}>
      {title}
      <View style={styles.row}>
        <LiveLabel hasDot status={item.status} />
        <Text style={[styles.grey, styles.wide]}>{item.popularValue ?? 0}人观看</Text>
        <Button
          type="Outline"
          title={isAudience ? '立即觀看' : '繼續直播'}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={onOpen}
        />
      </View>
    </View>
  );
}

function Replay({ popularValue = 0, goodsInfos = [], beginTime, imageUrl }: LivePlayerRoom) {
  return (
    <>
      <View style={styles.row}>
        <LiveLabel status={LIVE_STATUS.replay} />
        <Text style={[styles.grey, styles.wide]}>
          {popularValue}人观看 | {goodsInfos.length}商品
        </Text>
        <Text style={styles.grey}>{formatDate(beginTime, 'MM-DD')}</Text>
      </View>
      <ImageBackground src={imageUrl} style={styles.cover}>
        <View style={styles.play}>
          <Icon name="play" size={scalePx(48)} color={themeMap.$White} />
        </View>
      </ImageBackground>
    </>
  );
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  card: { gap: 20, marginHorizontal: 20, padding: 24, borderRadius: 16, backgroundColor: '$White' },
  title: { fontSize: 30, lineHeight: 42, fontWeight: 'bold', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  wide: { flex: 1 },
  grey: { fontSize: 24, color: '$BlackL' },
  button: { height: 56, paddingHorizontal: 24, borderRadius: 28 },
  buttonText: { fontSize: 24 },
  cover: { ...CENTRED, width: 400, height: 400, borderRadius: 12, backgroundColor: '$PageBg' },
  play: { ...CENTRED, width: 96, height: 96, borderRadius: 48, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
});
