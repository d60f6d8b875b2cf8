import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '#/components';

interface AutoImageProps {
  /** Where the picture may lie; the next place is tried when one has none. */
  places: string[];
  width: number;
  /** Width by height. Without it the picture fills a square: a height that is measured later would move the rows. */
  ratio?: number;
  maxHeight: number;
}

/** A picture with a fixed width and a height of its own. */
export function AutoImage({ places, width, ratio = 1, maxHeight }: AutoImageProps) {
  const [failed, setFailed] = useState(0);
  return (
    <Image
      src={places[failed]}
      resizeMode="cover"
      backgroundColor="#eee"
      keepsBackground
      style={[styles.picture, { width, height: Math.min(maxHeight, width / ratio) }]}
      onError={() => setFailed(failed + 1)}
    />
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: 4, backgroundColor: '#eee' } });
