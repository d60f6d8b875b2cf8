import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { moderateScale } from '#/theme';

interface VideoDefaultProgressProps {
  value: number;
  maxValue: number;
  /** The buffered position, in the unit of `value`. */
  buffered?: number;
  height: number;
  themeColor: string;
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The length of a bar's filled part, in whole percent. */
export function setProgress(value: number, max: number): `${number}%` {
  // A video in its last second counts as played to the end. 0 of 0 is 100 %, too.
  if (Math.floor(value) === Math.floor(max)) return '100%';
  return max === 0 ? '0%' : `${Math.floor((value * 100) / max)}%`;
}

/** A thin progress line that ignores touches. */
export function VideoDefaultProgress({
  value,
  maxValue,
  buffered,
  height,
  themeColor,
  disable,
  style,
}: VideoDefaultProgressProps) {
  if (disable) return null;
  return (
    <View
      role="progressbar"
      aria-label="播放進度"
      // On phones, accessibility values have to be whole numbers.
      aria-valuenow={Math.floor(value)}
      aria-valuemax={Math.floor(maxValue)}
      style={[styles.track, { height }, style]}
    >
      {buffered !== undefined && (
        <View style={[styles.part, styles.buffered, { height, width: setProgress(buffered, maxValue) }]} />
      )}
      <View style={[styles.part, { height, width: setProgress(value, maxValue), backgroundColor: themeColor }]} />
    </View>
  );
}

const round = { borderRadius: moderateScale(10) };

const styles = StyleSheet.create({
  track: { ...round, width: '100%', overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  part: { ...round, position: 'absolute', left: 0 },
  buffered: { backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
