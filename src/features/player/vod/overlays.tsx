import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale, primaryColor } from '#/theme';
import { formatDuration } from '#/utils/time/time';
import { BlockItem } from '../controls/covers';
import { VideoDefaultProgress } from '../VideoDefaultProgress';

/** Shows the position to which the user is seeking. */
export function SlideTimeNotice({ time, duration, isFull }: { time: number; duration: number; isFull: boolean }) {
  return (
    <BlockItem>
      <View style={[styles.notice, { gap: moderateScale(isFull ? 15 : 10) }]}>
        <Text style={[styles.whole, { fontSize: moderateScale(isFull ? 18 : 16) }]}>
          <Text style={styles.time}>{formatDuration(time)}</Text> / {formatDuration(duration)}
        </Text>
        <VideoDefaultProgress
          value={time}
          maxValue={duration}
          height={moderateScale(isFull ? 3 : 2)}
          themeColor={primaryColor}
          style={{ width: moderateScale(isFull ? 150 : 135) }}
        />
      </View>
    </BlockItem>
  );
}

export function ResumeButton({ isFull, onPress }: { isFull: boolean; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label="繼續播放" onPress={onPress} style={styles.resume}>
      <Icon name="play" size={moderateScale(isFull ? 34 : 28)} color="#fff" />
    </Pressable>
  );
}

const SIDE = moderateScale(80);

const styles = StyleSheet.create({
  notice: { position: 'absolute', top: '20%', alignItems: 'center' },
  whole: { color: '#fff' },
  time: { color: primaryColor },
  resume: {
    position: 'absolute',
    top: '50%',
    alignSelf: 'center',
    width: SIDE,
    height: SIDE,
    marginTop: -SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
