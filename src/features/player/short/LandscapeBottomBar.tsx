import { StyleSheet, Text } from 'react-native';
import { moderateScale } from '#/theme';
import { formatTime } from '#/utils/time/time';
import { maximumTrackTintColor, quickDuration, textOverVideo } from '../constants';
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
      duration={quickDuration}
      style={styles.bar}
    >
      {duration > 0 && (
        <>
          <Text style={styles.time}>
            {formatTime(currentTime)}
            <Text style={styles.slash}> / </Text>
            {formatTime(duration)}
          </Text>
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
  time: { ...textOverVideo, fontSize: moderateScale(12), lineHeight: moderateScale(15), userSelect: 'none' },
  slash: { color: maximumTrackTintColor },
  slider: { height: moderateScale(30) },
});
