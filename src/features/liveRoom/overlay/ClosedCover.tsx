import { StyleSheet, Text, View } from 'react-native';
import { ImageBackground } from '#/components';
import { scaleStyle } from '#/theme';

/** Replaces the video when the live has ended. */
export function ClosedCover({ imageUrl }: { imageUrl: string | undefined }) {
  return (
    <ImageBackground blur src={imageUrl} style={styles.cover}>
      <View style={styles.veil} />
      <Text style={styles.text}>直播間已關閉</Text>
    </ImageBackground>
  );
}

const styles = scaleStyle({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  text: {
    paddingHorizontal: 40,
    overflow: 'hidden',
    borderRadius: 42,
    fontSize: 36,
    lineHeight: 84,
    color: '$White',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
