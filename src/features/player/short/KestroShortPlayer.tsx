import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ShortVideoPlayer } from './ShortVideoPlayer';

interface KestroShortPlayerProps {
  videoUrl?: string;
  loop?: boolean;
  /** Has to give the player a size. */
  style?: StyleProp<ViewStyle>;
}

/** A player that starts at once, with a slider at its bottom. */
export const KestroShortPlayer = ({ videoUrl, loop, style }: KestroShortPlayerProps) => (
  <View style={[styles.box, style]}>
    <ShortVideoPlayer activatePlayer play uri={videoUrl} setLoop={loop} isHeartAnimate={false} seekSlider="any" />
  </View>
);

const styles = StyleSheet.create({ box: { overflow: 'hidden', backgroundColor: '#000' } });
