import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { KestroSlider } from '#/components';
import { moderateScale, verticalScale } from '#/theme';
import { formatTime } from '#/utils/time/time';
import { BlockItem } from '../controls/covers';
import { ShortVideoPlayer, type ShortVideoPlayerHandle } from './ShortVideoPlayer';

interface KestroShortPlayerProps {
  videoUrl?: string;
  loop?: boolean;
  /** Has to give the player a size. */
  style?: StyleProp<ViewStyle>;
}

/** A player that starts at once. The slider at its bottom is visible only during a drag. */
export function KestroShortPlayer({ videoUrl = '', loop = true, style }: KestroShortPlayerProps) {
  const player = useRef<ShortVideoPlayerHandle>(null);
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const [slideTime, setSlideTime] = useState<number>();
  const isSliding = slideTime !== undefined;

  function seek(seconds: number) {
    setSlideTime(undefined);
    setPosition(seconds);
    player.current?.handlePlaySeek(seconds);
  }

  return (
    <View style={[styles.box, style]}>
      <ShortVideoPlayer
        ref={player}
        activatePlayer
        play
        uri={videoUrl}
        setLoop={loop}
        isHeartAnimate={false}
        showGestureSlider={isSliding}
        onGetPlayerDuration={setDuration}
        onTxProgress={({ progress }) => setPosition(progress)}
        onRenderingStart={() => setFailed(false)}
        onPlayError={() => {
          setFailed(true);
          setSlideTime(undefined);
        }}
      />
      {isSliding && (
        <BlockItem>
          <Text style={styles.time}>{`${formatTime(slideTime)} / ${formatTime(duration)}`}</Text>
        </BlockItem>
      )}
      {duration > 0 && !hasFailed && (
        <KestroSlider
          hidesAtRest
          value={position}
          maximumValue={duration}
          thumbTintColor="white"
          style={styles.strip}
          onTouchSliderMove={setSlideTime}
          onTouchSliderEnd={seek}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: '#000' },
  time: { fontSize: moderateScale(18), fontWeight: '300', color: '#fff' },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0, height: verticalScale(30) },
});
