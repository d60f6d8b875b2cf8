import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { getOfferedEpisodes, PERMISSION } from '#/features/episodes';
import { trans } from '#/features/sysConfig';
import { toNavigate } from '#/navigation';
import { moderateScale } from '#/theme';
import { episodeTitle, type ShortPlay } from '../feedItem';
import { Title } from './BottomBlock';
import { overVideo } from './overVideo';

/** Texts on the page of a whole play, which open the episode picker, and a button for the pager of all episodes. */
export function PlayLines({ play, onPick }: { play: ShortPlay; onPick: () => void }) {
  const { id, describe, title, serialNo, videos, poster } = play;
  // `count` is an index, and a play without episodes has the number 0.
  const handleWatchAll = () =>
    toNavigate('ShortPlayWatchAll', { count: Math.max(serialNo - 1, 0), resourceId: id, poster });
  return (
    <>
      {!!describe && (
        <PressView bounce={false} style={styles.narrow} onPress={onPick}>
          <Title text={describe} />
        </PressView>
      )}
      <View pointerEvents="box-none" style={styles.row}>
        <PressView bounce={false} style={styles.bar} onPress={onPick}>
          <Text numberOfLines={1} style={overVideo.text}>
            {episodeTitle(trans(title), serialNo)}
          </Text>
        </PressView>
        <PressView hitSlop={6} style={[overVideo.pill, styles.watchAll]} onPress={handleWatchAll}>
          <Text style={[overVideo.pillText, styles.watchAllText]}>{getOfferedEpisodes(videos).length}集全</Text>
        </PressView>
      </View>
    </>
  );
}

/** Text and buttons on a page for a single episode of a play. */
export function EpisodeLines({ play, onUnlockAll }: { play: ShortPlay; onUnlockAll: () => void }) {
  return (
    <>
      <Title text={play.describe} style={styles.narrow} />
      <View pointerEvents="box-none" style={styles.row}>
        <Title text={play.title} />
        {!play.uri && play.permission === PERMISSION.coins && (
          <PressView style={[overVideo.pill, styles.unlockAll]} onPress={onUnlockAll}>
            <Text style={overVideo.pillText}>解鎖全集</Text>
          </PressView>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  narrow: { maxWidth: '80%' },
  row: {
    minHeight: moderateScale(35),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: moderateScale(10),
  },
  bar: { flexShrink: 1, maxWidth: '80%', alignSelf: 'stretch', justifyContent: 'center' },
  watchAll: { width: moderateScale(60), height: moderateScale(26) },
  watchAllText: { fontSize: moderateScale(10) },
  unlockAll: { paddingHorizontal: moderateScale(14) },
});
