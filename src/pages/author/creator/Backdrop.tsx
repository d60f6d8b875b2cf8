import { StyleSheet, View } from 'react-native';
import { Image, LinearGradient } from '#/components';

interface BackdropProps {
  src?: string;
  /** The offset of this part from the top of the picture, in points. */
  from?: number;
  wholeHeight: number;
}

const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.25)'] as const;
export const DEFAULT_BACKGROUND = ['#8FA3BF', '#4C5D78'] as const;
const DOWN = { x: 0, y: 1 };

/** One part of the background picture: the title bar shows its top, the profile below it the rest. */
export const Backdrop = ({ src, from = 0, wholeHeight }: BackdropProps) => (
  <View style={styles.part}>
    <View style={[styles.whole, { top: -from, height: wholeHeight }]}>
      <LinearGradient colors={DEFAULT_BACKGROUND} end={DOWN} style={StyleSheet.absoluteFill} />
      {!!src && <Image src={src} recyclingKey="background" style={StyleSheet.absoluteFill} />}
      <LinearGradient colors={SHADE} end={DOWN} style={StyleSheet.absoluteFill} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  part: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  whole: { position: 'absolute', left: 0, right: 0 },
});
