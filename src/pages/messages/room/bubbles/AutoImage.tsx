import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '#/components';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';

interface AutoImageProps {
  /** Where the picture may lie; the next place is tried when one has none. */
  places: string[];
  width: number;
  /** Width by height. Without it the picture is measured, and a square holds its place. */
  ratio?: number;
  maxHeight: number;
}

/** A picture with a fixed width and a height of its own. */
export function AutoImage({ places, width, ratio: known, maxHeight }: AutoImageProps) {
  const [failed, setFailed] = useState(0);
  const place = places[failed];
  const measured = usePictureRatio(known ? undefined : place);
  const height = Math.min(maxHeight, width / (known ?? measured ?? 1));
  return (
    <Image
      src={place}
      resizeMode="cover"
      backgroundColor="#eee"
      keepsBackground
      style={[styles.picture, { width, height }]}
      onError={() => setFailed(failed + 1)}
    />
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: 4, backgroundColor: '#eee' } });
