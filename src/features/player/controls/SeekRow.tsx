import { StyleSheet, Text, View } from 'react-native';
import { moderateScale } from '#/theme';
import { formatDuration } from '#/utils/time/time';
import { textOverVideo } from '../constants';
import { PlaybackSlider, type Seeking } from './PlaybackSlider';

export interface SeekRowProps extends Seeking {
  isFull: boolean;
}

/** The slider between the current time and the duration. */
export function SeekRow({ isFull, ...seeking }: SeekRowProps) {
  const time = [styles.time, isFull && styles.fullTime];
  return (
    <View style={styles.row}>
      <Text style={time}>{formatDuration(seeking.currentTime)}</Text>
      <PlaybackSlider {...seeking} trackHeight={isFull ? 3 : 2} thumbSize={isFull ? 14 : 12} style={styles.slider} />
      <Text style={[time, styles.duration]}>{formatDuration(seeking.duration)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1, height: moderateScale(35) },
  time: { ...textOverVideo, minWidth: moderateScale(60), fontSize: moderateScale(12), userSelect: 'none' },
  fullTime: { minWidth: moderateScale(70), fontSize: moderateScale(14) },
  duration: { textAlign: 'right' },
});
