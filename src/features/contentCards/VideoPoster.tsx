import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CardWords, Icon, Image } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import { formatSeconds } from '#/utils/time/time';

interface VideoPosterProps {
  picture?: string;
  /** Length of the video in seconds. */
  duration?: number;
  /** Diameter of the round play mark in points. */
  markSize?: number;
  /** Must set the size of the poster. */
  style?: StyleProp<ViewStyle>;
}

/** The placeholder of a video that is not playing: its picture, a play icon and its length. */
export const VideoPoster = ({ picture, duration, markSize = scalePx(70), style }: VideoPosterProps) => (
  <View style={[styles.poster, style]}>
    <Image src={picture} backgroundColor="#DADDE2" keepsBackground style={StyleSheet.absoluteFill} />
    <View style={[styles.mark, { width: markSize, height: markSize, borderRadius: markSize / 2 }]}>
      <Icon name="play" size={markSize / 2} color="#ffffff" />
    </View>
    {!!duration && (
      <CardWords style={styles.duration}>
        <Text style={styles.time}>{formatSeconds(duration)}</Text>
      </CardWords>
    )}
  </View>
);

const SHADE = 'rgba(0, 0, 0, 0.5)';

const styles = scaleStyle({
  poster: { alignItems: 'center', justifyContent: 'center', borderRadius: 10, overflow: 'hidden' },
  mark: { alignItems: 'center', justifyContent: 'center', backgroundColor: SHADE },
  duration: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: SHADE,
  },
  time: { fontSize: 20, lineHeight: 30, color: '$White' },
});
