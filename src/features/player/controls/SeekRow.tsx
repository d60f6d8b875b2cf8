import { StyleSheet, Text, View } from 'react-native';
import { KestroSlider } from '#/components';
import { moderateScale } from '#/utils/theme';
import { formatDuration } from '#/utils/time/time';
import { maximumTrackTintColor } from '../constants';

export interface SeekRowProps {
  isFull: boolean;
  /** The position under the finger while one slides, else the one that plays. */
  currentTime: number;
  duration: number;
  onSlide: (seconds: number) => void;
  onSeek: (seconds: number) => void;
}

/** The slider between the time played and the whole time. */
export function SeekRow({ isFull, currentTime, duration, onSlide, onSeek }: SeekRowProps) {
  const time = [styles.time, isFull && styles.fullTime];
  return (
    <View style={styles.row}>
      <Text style={time}>{formatDuration(currentTime)}</Text>
      <KestroSlider
        value={currentTime}
        maximumValue={duration}
        trackHeight={moderateScale(isFull ? 3 : 2)}
        thumbSize={moderateScale(isFull ? 14 : 12)}
        thumbTintColor="#fff"
        maximumTrackTintColor={maximumTrackTintColor}
        style={styles.slider}
        onTouchSliderStart={onSlide}
        onTouchSliderMove={onSlide}
        onTouchSliderEnd={onSeek}
      />
      <Text style={[time, styles.whole]}>{formatDuration(duration)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1, height: moderateScale(35) },
  time: { minWidth: moderateScale(60), fontSize: moderateScale(12), color: '#fff', userSelect: 'none' },
  fullTime: { minWidth: moderateScale(70), fontSize: moderateScale(14) },
  whole: { textAlign: 'right' },
});
