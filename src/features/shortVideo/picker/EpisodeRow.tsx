import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { PERMISSION } from '#/features/episodes';
import type { VideoEpisode } from '#/net/contract/hall';
import { episodeKey } from '#/store/itemKeys';
import { useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { formatSeconds } from '#/utils/time/time';
import type { ShortPlay } from '../feedItem';
import { addressOf } from '../item/episodeRules';
import { overVideo } from '../item/overVideo';

const COVER = { width: moderateScale(120, 1), height: moderateScale(67.5, 1) };
export const ROW_HEIGHT = COVER.height + moderateScale(10);

const FLAGS: Partial<Record<number, string>> = { [PERMISSION.vip]: 'VIP', [PERMISSION.coins]: '金幣' };

interface EpisodeRowProps {
  play: ShortPlay;
  episode: VideoEpisode;
  /** Whether the episode was selected and its stream address is loading. */
  isLoading: boolean;
  onPress: () => void;
}

export function EpisodeRow({ play, episode, isLoading, onPress }: EpisodeRowProps) {
  const { ID, SerialNO, ShortName, Cover, Duration, Permission } = episode;
  const stored = useAppSelector(({ microReducer }) => microReducer.shortPlayUrls[episodeKey(play.id, ID)]);
  const isCurrent = ID === play.videoId;
  const needsCoins = Permission === PERMISSION.coins && !addressOf(episode, stored);
  return (
    <PressView aria-selected={isCurrent} bounce={false} style={styles.row} onPress={onPress}>
      <View style={styles.cover}>
        <Image src={Cover || play.poster} style={StyleSheet.absoluteFill} />
        <View style={[overVideo.centred, needsCoins ? styles.veil : styles.shade]}>
          {isLoading ? (
            <ActivityIndicator color="#fff" />
          ) : (
            <Icon name={needsCoins ? 'lock' : isCurrent ? 'pause' : 'play'} size={moderateScale(22)} color="#fff" />
          )}
        </View>
        {FLAGS[Permission] && <Text style={styles.flag}>{FLAGS[Permission]}</Text>}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.title, isCurrent && styles.current]}>
          第{SerialNO}集 | {ShortName || SerialNO}
        </Text>
        <Text style={styles.duration}>{formatSeconds(Duration || 0)}</Text>
      </View>
    </PressView>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: 'row', gap: moderateScale(10), paddingHorizontal: moderateScale(15) },
  cover: { ...COVER, overflow: 'hidden', borderRadius: moderateScale(4) },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.12)' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  flag: {
    position: 'absolute',
    paddingHorizontal: moderateScale(5),
    borderBottomRightRadius: moderateScale(4),
    backgroundColor: themeMap.$Primary,
    fontSize: moderateScale(10),
    lineHeight: moderateScale(16),
    color: '#fff',
  },
  words: { flex: 1, height: COVER.height, justifyContent: 'space-between', paddingVertical: moderateScale(3) },
  title: { fontSize: moderateScale(14), color: '#333' },
  current: { color: themeMap.$Primary },
  duration: { fontSize: moderateScale(12), color: themeMap.$BlackL },
});
