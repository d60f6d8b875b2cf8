import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KestroSlider } from '#/components';
import { moderateScale } from '#/theme';
import { formatTime } from '#/utils/time/time';
import { overVideo } from './overVideo';
import { useReport } from './useReport';

interface SeekSliderProps {
  position: number;
  duration: number;
  onSeeking: (isSeeking: boolean) => void;
  onSeek: (seconds: number) => void;
}

/** A slider along the lower edge of the page, visible only while the user drags it. */
export function SeekSlider({ position, duration, onSeeking, onSeek }: SeekSliderProps) {
  const [heldTime, setHeldTime] = useState<number>();

  const isHeld = heldTime !== undefined;
  useReport(isHeld, onSeeking);

  function release(seconds: number) {
    setHeldTime(undefined);
    onSeek(seconds);
  }

  return (
    <>
      {isHeld && (
        <View pointerEvents="none" style={[overVideo.centred, styles.shade]}>
          <Text style={styles.time}>
            {formatTime(heldTime)} / {formatTime(duration)}
          </Text>
        </View>
      )}
      <KestroSlider
        isSideways
        hidesAtRest
        value={position}
        maximumValue={duration}
        thumbSize={0}
        trackHeight={moderateScale(2)}
        maximumTrackTintColor="rgba(255, 255, 255, 0.35)"
        style={styles.slider}
        onTouchSliderStart={setHeldTime}
        onTouchSliderMove={setHeldTime}
        onTouchSliderEnd={release}
      />
    </>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  time: { fontSize: moderateScale(18), fontVariant: ['tabular-nums'], color: '#fff' },
  slider: { position: 'absolute', left: 0, right: 0, bottom: 0, height: moderateScale(35), justifyContent: 'flex-end' },
});
