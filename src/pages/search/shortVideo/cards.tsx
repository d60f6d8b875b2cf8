import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, Image, LinearGradient, PressView } from '#/components';
import { PERMISSION } from '#/features/episodes';
import { CornerBadge, SHORT_PLAYS } from '#/features/hall';
import {
  getLivePlayButtonText,
  getLivePlayStatus,
  handleOpenLive,
  LIVE_STATUS,
  type LiveFeedItem,
  LivingBars,
} from '#/features/liveRoom';
import { useLike } from '#/features/marks';
import { likeOfVideo, type MicroVideo, onViewMicroVideoPlay, type ShortPlay } from '#/features/shortVideo';
import { handleCountFormat } from '#/features/sysConfig';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap, windowWidth } from '#/theme';

export const GAP = moderateScale(5);
const WIDTH = (windowWidth - GAP) / 2;
const SHADE = ['transparent', 'rgba(0, 0, 0, 0.25)'] as const;

export function MicroVideoItem({ item, keyWord }: { item: MicroVideo; keyWord: string }) {
  const { likeNum } = useLike(likeOfVideo(item));
  return (
    <TallCard cover={item.poster} onPress={() => onViewMicroVideoPlay({ item, title: keyWord })}>
      <Caption>
        <Text numberOfLines={2} style={styles.text}>
          {item.title}
        </Text>
        <View style={styles.counts}>
          <Icon name="play" size={moderateScale(13)} color={themeMap.$White} />
          <Text style={[styles.small, styles.wide]}>{handleCountFormat({ count: item.playStat ?? 0 })}次</Text>
          <Text style={styles.small}>{handleCountFormat({ count: likeNum })}</Text>
          <Icon name="thumb-up" size={moderateScale(13)} color={themeMap.$White} />
        </View>
      </Caption>
    </TallCard>
  );
}

export function LiveVideoItem({ item }: { item: LiveFeedItem }) {
  const isLiving = item.status === LIVE_STATUS.living;
  return (
    <TallCard cover={item.coverUrl} onPress={() => handleOpenLive(item)}>
      <View style={[styles.pill, styles.flag, isLiving && styles.living]}>
        <Text style={styles.small}>{getLivePlayStatus(item.status)}</Text>
      </View>
      <View style={styles.anchor}>
        <Avatar src={item.portrait} size={moderateScale(26)} />
      </View>
      <View style={[styles.pill, styles.enter]}>
        {isLiving && <LivingBars isMoving />}
        <Text style={styles.text}>{getLivePlayButtonText(item.status)}</Text>
      </View>
      <Caption>
        <Text numberOfLines={1} style={styles.text}>
          {item.title}
        </Text>
      </Caption>
    </TallCard>
  );
}

export function ShortPlayItem({ item }: { item: ShortPlay }) {
  const navigation = useStackNavigation();
  const open = () =>
    item.classifyId === SHORT_PLAYS
      ? navigation.push('ShortPlayWatchAll', { resourceId: item.id, poster: item.poster })
      : navigation.push('HallDetailScreen', { CurrentID: item.id, poster: item.poster });
  return (
    <PressView style={styles.play} onPress={open}>
      <View style={styles.poster}>
        <Image src={item.poster} style={StyleSheet.absoluteFill} />
        {item.permission === PERMISSION.vip && <CornerBadge text="VIP" />}
        {item.totalNum > 1 && (
          <View style={[styles.pill, styles.episodes]}>
            <Text style={styles.small}>更新至{item.totalNum}集</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {item.title}
      </Text>
      <Text numberOfLines={1} style={styles.describe}>
        {item.describe}
      </Text>
    </PressView>
  );
}

const TallCard = ({ cover, onPress, children }: { cover?: string; onPress: () => void; children: ReactNode }) => (
  <PressView style={styles.tall} onPress={onPress}>
    <Image src={cover} style={StyleSheet.absoluteFill} />
    {children}
  </PressView>
);

const Caption = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={SHADE} end={{ x: 0, y: 1 }} style={styles.caption}>
    {children}
  </LinearGradient>
);

const INSET = moderateScale(8);
const ROUNDED = { overflow: 'hidden', borderRadius: moderateScale(5) } as const;
const ON_PICTURE = { color: themeMap.$White, textShadowColor: 'rgba(0, 0, 0, 0.8)', textShadowRadius: 3 };

const styles = StyleSheet.create({
  tall: { ...ROUNDED, width: WIDTH, height: WIDTH * 1.4, alignItems: 'center', justifyContent: 'center' },
  caption: { position: 'absolute', left: 0, right: 0, bottom: 0, gap: GAP, padding: INSET, paddingTop: 3 * INSET },
  text: { ...ON_PICTURE, fontSize: moderateScale(13) },
  small: { ...ON_PICTURE, fontSize: moderateScale(11) },
  counts: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(3) },
  wide: { flex: 1 },
  pill: {
    paddingHorizontal: INSET,
    paddingVertical: moderateScale(2),
    borderRadius: moderateScale(20),
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  flag: { position: 'absolute', top: INSET, left: INSET },
  living: { backgroundColor: themeMap.$Primary },
  anchor: { position: 'absolute', top: INSET, right: INSET },
  enter: { flexDirection: 'row', alignItems: 'center', gap: GAP, paddingHorizontal: 2 * INSET, paddingVertical: INSET },
  play: { width: WIDTH, height: (WIDTH * 3) / 4 },
  poster: { ...ROUNDED, flex: 1 },
  episodes: { position: 'absolute', right: GAP, bottom: GAP },
  name: { marginTop: moderateScale(3), marginHorizontal: GAP, fontSize: moderateScale(13), color: themeMap.$BlackS },
  describe: { marginHorizontal: GAP, fontSize: moderateScale(11), color: themeMap.$BlackL },
});
