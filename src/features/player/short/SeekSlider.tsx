import { StyleSheet, Text } from 'react-native';
import { KestroSlider } from '#/components';
import { moderateScale } from '#/theme';
import { formatTime } from '#/utils/time/time';
import { maximumTrackTintColor } from '../constants';
import { BlockItem } from '../controls/covers';
import type { Seeking } from '../controls/PlaybackSlider';

interface SeekSliderProps extends Seeking {
  isSliding: boolean;
  /** Leaves taps and vertical swipes to the views around the slider. */
  isSideways: boolean;
}

/** A slider along the lower edge of the video, visible only while the user drags it. */
export function SeekSlider({ isSliding, isSideways, currentTime, duration, onSlide, onSeek }: SeekSliderProps) {
  return (
    <>
      {isSliding && (
        <BlockItem>
          <Text style={styles.time}>{`${formatTime(currentTime)} / ${formatTime(duration)}`}</Text>
        </BlockItem>
      )}
      <KestroSlider
        isSideways={isSideways}
        hidesAtRest
        value={currentTime}
        maximumValue={duration}
        trackHeight={moderateScale(2)}
        maximumTrackTintColor={maximumTrackTintColor}
        style={styles.slider}
        onTouchSliderMove={onSlide}
        onTouchSliderEnd={onSeek}
      />
    </>
  );
}

const styles = StyleSheet.create({
  time: { fontSize: moderateScale(18), fontVariant: ['tabular-nums'], color: '#fff' },
  slider: { position: 'absolute', left: 0, right: 0, bottom: 0, height: moderateScale(35), justifyContent: 'flex-end' },
});
