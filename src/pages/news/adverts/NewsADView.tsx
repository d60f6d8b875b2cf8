import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { CardLink, CardWords, Icon, Image, lazyPart, PressCard, PressView } from '#/components';
import { CardFrame, VideoPoster } from '#/features/contentCards';
import { useIsSilenced } from '#/features/player';
import type { AdvertRecord } from '#/net/contract/system';
import { useAppState } from '#/platform/lifecycle/appState';
import { scalePx, scaleStyle } from '#/theme';
import { openAdvert } from './openAdvert';
import { handleHideVideo, playAdvert, useIsPlaying } from './playingAdvert';

const PICTURE = 1;
const VIDEO = 3;

const AdvertPlayer = lazyPart(() => import('./AdvertPlayer'));

interface NewsADViewProps {
  item: AdvertRecord;
  /** Identifies this position in the feed, because the same advert can appear several times. */
  place: string;
}

/** An advert in the news feed. */
export function NewsADView({ item, place }: NewsADViewProps) {
  const isPicture = item.Type === PICTURE && !!item.Image;
  const isVideo = item.Type === VIDEO && !!item.Video;
  if (!isPicture && !isVideo) return null;
  return (
    <PressCard onPress={() => openAdvert(item)}>
      <CardFrame style={styles.card}>
        <CardWords>
          <Text style={styles.title}>{item.Title}</Text>
        </CardWords>
        {isVideo ? (
          <AdvertVideo item={item} place={place} />
        ) : (
          <Image src={item.Image} resizeMode="stretch" style={styles.media} />
        )}
        <CardLink accessibilityRole={item.Goto ? 'link' : undefined} style={styles.footer}>
          <Text style={styles.tag}>廣告</Text>
          {!!item.Goto && (
            <>
              <Icon name="link" size={scalePx(24)} color="#1A1920" />
              <Text style={styles.more}>查看詳情</Text>
            </>
          )}
        </CardLink>
      </CardFrame>
    </PressCard>
  );
}

function AdvertVideo({ item, place }: NewsADViewProps) {
  const isPlaying = useIsPlaying(place);
  const [stoppedAt, setStoppedAt] = useState(0);
  const isFocused = useIsFocused();
  const appState = useAppState();
  const isSilenced = useIsSilenced();
  // Stops the video when its card disappears, a screen or player covers it, or the app is left.
  useEffect(() => () => handleHideVideo(place), [place, isFocused, appState, isSilenced]);

  function press() {
    if (!isPlaying) return playAdvert(place);
    handleHideVideo(place);
    openAdvert(item);
  }

  return (
    <PressView accessibilityLabel={isPlaying ? '查看廣告' : '播放廣告'} bounce={false} onPress={press}>
      <VideoPoster picture={item.Image} duration={item.Duration} style={styles.media} />
      {isPlaying && (
        <AdvertPlayer item={item} startTime={stoppedAt} onEnd={() => handleHideVideo(place)} onGone={setStoppedAt} />
      )}
    </PressView>
  );
}

const styles = scaleStyle({
  card: { gap: 20 },
  title: { fontSize: 32, color: '#222222' },
  media: { height: 388, borderRadius: 10 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { flex: 1, fontSize: 22, color: '$BlackL' },
  more: { fontSize: 24, color: '#222222' },
});
