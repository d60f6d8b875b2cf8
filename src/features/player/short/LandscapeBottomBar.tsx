import { StyleSheet, Text } from 'react-native';
import { KestroSlider } from '#/components';
import { moderateScale } from '#/utils/theme';
import { formatTime } from '#/utils/time/time';
import { maximumTrackTintColor, quickDuration, textOverVideo } from '../constants';
import { ControlBar } from '../controls/ControlBar';

interface LandscapeBottomBarProps {
  isShown: boolean;
  position: number;
  /** Under the finger, while one slides. */
  slideTime: number | undefined;
  duration: number;
  onSlide: (seconds: number) => void;
  onSeek: (seconds: number) => void;
}

const landScapeBottomHeight = moderateScale(45);

export function LandscapeBottomBar({
  isShown,
  position,
  slideTime,
  duration,
  onSlide,
  onSeek,
}: LandscapeBottomBarProps) {
  const isSliding = slideTime !== undefined;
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
            {formatTime(slideTime ?? position)}
            <Text style={styles.slash}> / </Text>
            {formatTime(duration)}
          </Text>
          <KestroSlider
            value={position}
            maximumValue={duration}
            trackHeight={moderateScale(isSliding ? 6 : 3)}
            thumbSize={moderateScale(isSliding ? 12 : 8)}
            thumbTintColor="#fff"
            maximumTrackTintColor={maximumTrackTintColor}
            style={styles.slider}
            onTouchSliderStart={onSlide}
            onTouchSliderMove={onSlide}
            onTouchSliderEnd={onSeek}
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
