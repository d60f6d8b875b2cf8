import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { PERMISSION } from '#/features/episodes';
import { moderateScale, themeMap } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import type { ShortPlay } from '../feedItem';
import { CoverPicture } from './CoverPicture';
import { handleToUnlockPlay } from './episodeActions';
import { overVideo } from './overVideo';

/** What the user can buy to watch the shown episode; undefined if this build does not sell it. */
function offerFor({ permission, price, videos, showShortPlayAll }: ShortPlay) {
  // If a play in a feed begins with a VIP episode, all its locked episodes offer the membership.
  const isVipPlay = !showShortPlayAll && videos[0]?.Permission === PERMISSION.vip;
  if (permission === PERMISSION.vip || isVipPlay)
    return { text: '开通VIP免费观看海量短剧', button: '開通VIP', color: themeMap.$Primary };
  // Only builds with this switch sell single episodes.
  if (permission !== PERMISSION.coins || !buildConfig.isContains) return undefined;
  return {
    text: `本集需消耗${handleMoneyConversion({ value: price })}金币`,
    button: '解鎖本集',
    color: themeMap.$Yellow,
  };
}

/** Replaces the player of a locked episode, and offers to unlock it. */
export function LockedCover({ play, isFilled }: { play: ShortPlay; isFilled: boolean }) {
  const episode = play.videos.find(({ ID }) => ID === play.videoId);
  const offer = offerFor(play);
  return (
    <>
      <CoverPicture picture={play.poster} isFilled={isFilled} />
      {offer && episode && (
        <View style={[overVideo.centred, styles.veil]}>
          <Text style={styles.text}>{offer.text}</Text>
          <PressView
            style={[overVideo.pill, styles.button, { backgroundColor: offer.color }]}
            onPress={() => handleToUnlockPlay(play, episode)}
          >
            <Text style={styles.text}>{offer.button}</Text>
          </PressView>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  veil: { gap: moderateScale(20), backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  text: { fontSize: moderateScale(16), fontWeight: '500', color: '#fff' },
  button: { width: moderateScale(100) },
});
