import { ScrollView, Text, View } from 'react-native';
import { Button, Image, PageView, statusOf } from '#/components';
import { LIVE_KIND, liveScreens, useShelf, useTimeLeft } from '#/features/liveRoom';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { getLiveDetail } from '#/net/endpoints/live';
import { configured } from '#/platform/vendors/configured';
import { scaleStyle } from '#/theme';
import clock from './assets/clock.svg';
import { askToDeleteNotice, formatLiveTime } from './lives';

export default function LiveNoticeInfoMeScreen() {
  const navigation = useStackNavigation();
  const { id, callBackRefresh } = useParams('liveNoticeInfoMe');
  const detail = useRequest(() => getLiveDetail({ params: { id } }), { key: id });
  const { products, hasLoaded } = useShelf(id);
  // Lives without a `kind` are shop lives, as on the anchor's home page.
  const { theme, imageUrl, predictTime, kind = LIVE_KIND.shop } = detail.value ?? {};

  const share = {
    icon: 'share',
    accessibilityLabel: '分享',
    onPress: () => navigation.push('liveShare', { id }),
  } as const;
  const start = () => navigation.push(liveScreens(kind).broadcast, { liveId: id });
  const remove = () =>
    askToDeleteNotice(id, () => {
      callBackRefresh?.();
      navigation.goBack();
    });

  return (
    <PageView isWhite headerObj={{ rightComponent: share }} statusObj={statusOf(detail)}>
      <ScrollView contentContainerStyle={styles.page}>
        <Image src={imageUrl} style={styles.cover} />
        <Text style={styles.theme}>{theme}</Text>
        <View style={styles.row}>
          <Image src={clock} style={styles.clock} />
          <Text style={styles.text}>{formatLiveTime(predictTime)}</Text>
        </View>
        <LargeCountdown predictTime={predictTime} />
        <View style={styles.products}>
          <Text style={styles.label}>添加寶貝</Text>
          <Text style={styles.text}>{hasLoaded && `${products.length}件宝贝`}</Text>
        </View>
      </ScrollView>
      <View style={styles.buttons}>
        {configured.broadcasting && <Button title="開始直播" style={styles.button} onPress={start} />}
        <Button type="Outline" title="刪除預告" style={styles.button} textStyle={styles.danger} onPress={remove} />
      </View>
    </PageView>
  );
}

function LargeCountdown({ predictTime }: Pick<LivePlayerRoom, 'predictTime'>) {
  const timeLeft = useTimeLeft(predictTime);
  return (
    <View role="timer" style={styles.row}>
      {timeLeft.map(([unit, digits]) => (
        <View key={unit} style={styles.row}>
          <Text style={styles.digits}>{digits}</Text>
          <Text style={styles.text}>{unit}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  page: { alignItems: 'center', gap: 30, paddingVertical: 50, paddingHorizontal: 30 },
  cover: { width: 400, height: 400, borderRadius: 20 },
  theme: { maxWidth: '100%', textAlign: 'center', fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  clock: { width: 34, height: 34 },
  label: { fontSize: 28, color: '$BlackS' },
  text: { fontSize: 28, color: '$BlackM' },
  digits: {
    minWidth: 64,
    paddingHorizontal: 10,
    overflow: 'hidden',
    borderRadius: 10,
    textAlign: 'center',
    fontSize: 32,
    lineHeight: 64,
    fontVariant: ['tabular-nums'],
    color: '$White',
    backgroundColor: '$BlackS',
  },
  products: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 20,
    padding: 30,
    borderRadius: 16,
    backgroundColor: '$PageBg',
  },
  buttons: { flexDirection: 'row', gap: 30, padding: 30 },
  button: { flex: 1, borderRadius: 44 },
  danger: { color: '#FF2C2C' },
});
