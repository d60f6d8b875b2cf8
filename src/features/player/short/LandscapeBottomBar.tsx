import { StyleSheet, Text, View } from 'react-native';
import { moderateScale } from '#/theme';
import { formatTime } from '#/utils/time/time';
import { maximumTrackTintColor, QUICK_DURATION, textOverVideo } from '../constants';
import { ControlBar } from '../controls/ControlBar';
import { PlaybackSlider, type Seeking } from '../controls/PlaybackSlider';

interface LandscapeBottomBarProps extends Seeking {
  isShown: boolean;
  isSliding: boolean;
}

const landScapeBottomHeight = moderateScale(45);

export function LandscapeBottomBar({ isShown, isSliding, ...seeking }: LandscapeBottomBarProps) {
  const { currentTime, duration } = seeking;
  return (
    <ControlBar
      edge="bottom"
      isShown={isShown}
      height={landScapeBottomHeight}
      duration={QUICK_DURATION}
      style={styles.bar}
    >
      {duration > 0 && (
        <>
          <View style={styles.times}>
            <Text style={styles.time}>{formatTime(currentTime)}</Text>
            <Text style={[styles.time, styles.slash]}>/</Text>
            <Text style={styles.time}>{formatTime(duration)}</Text>
          </View>
          <PlaybackSlider
            {...seeking}
            trackHeight={isSliding ? 6 : 3}
            thumbSize={isSliding ? 12 : 8}
            style={styles.slider}
          />
        </>
      )}
    </ControlBar>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: moderateScale(15) },
  times: { flexDirection: 'row' },
  time: {
    ...textOverVideo,
    minWidth: moderateScale(35),
    fontSize: moderateScale(12),
    lineHeight: moderateScale(15),
    userSelect: 'none',
  },
  slash: { minWidth: moderateScale(10), color: maximumTrackTintColor },
  slider: { height: moderateScale(30) },
});
