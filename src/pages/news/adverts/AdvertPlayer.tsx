import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { reportVideoADInfo } from '#/features/behaviour';
import { TencentVodPlayerView } from '#/features/player';
import type { AdvertRecord } from '#/net/contract/system';
import { scaleStyle } from '#/theme';

interface AdvertPlayerProps {
  item: AdvertRecord;
  /** Seconds. */
  startTime: number;
  /** The video is over, was interrupted by the phone, or cannot be played. */
  onEnd: () => void;
  /** Called with the position at which the next showing continues. */
  onGone: (position: number) => void;
}

/** One showing of a video advert; when it goes, it reports the seconds that were watched. */
export default function AdvertPlayer({ item, startTime, onEnd, onGone }: AdvertPlayerProps) {
  const position = useRef(startTime);
  const watched = useRef(0);

  const finish = useEffectEvent(() => {
    reportVideoADInfo(item.ID, watched.current);
    onGone(position.current);
  });
  useEffect(() => () => finish(), []);

  return (
    <TencentVodPlayerView
      source={{ url: item.Video, startTime }}
      style={[StyleSheet.absoluteFill, styles.player]}
      onVodPlayProgress={({ progress }) => {
        if (Math.floor(progress) !== Math.floor(position.current)) watched.current += 1;
        position.current = progress;
      }}
      onVodPlayEnd={() => {
        position.current = 0;
        onEnd();
      }}
      onVodPlayPause={onEnd}
      onVodPlayError={onEnd}
    />
  );
}

const styles = scaleStyle({ player: { borderRadius: 10, backgroundColor: '#000000' } });
