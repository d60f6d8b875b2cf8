import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { reportVideoADInfo } from '#/features/behaviour';
import { TencentVodPlayerView } from '#/features/player';
import type { AdvertRecord } from '#/net/contract/system';
import { scaleStyle } from '#/theme';

interface AdvertPlayerProps {
  item: AdvertRecord;
  /** The start position in seconds. */
  startTime: number;
  /** Called when the video has ended, was interrupted by the phone, or cannot be played. */
  onEnd: () => void;
  /** Called on unmount with the position at which the video resumes next time. */
  onGone: (position: number) => void;
}

/** The player of a video advert. On unmount it reports how many seconds were watched. */
export default function AdvertPlayer({ item, startTime, onEnd, onGone }: AdvertPlayerProps) {
  const position = useRef(startTime);
  const secondsWatched = useRef(0);

  const finish = useEffectEvent(() => {
    reportVideoADInfo(item.ID, secondsWatched.current);
    onGone(position.current);
  });
  useEffect(() => () => finish(), []);

  return (
    <TencentVodPlayerView
      source={{ url: item.Video, startTime }}
      style={[StyleSheet.absoluteFill, styles.player]}
      onVodPlayProgress={({ progress }) => {
        if (Math.floor(progress) !== Math.floor(position.current)) secondsWatched.current += 1;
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
