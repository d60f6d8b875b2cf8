import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '#/components';
import { moderateScale } from '#/theme';

/** The picture's minimum height, equal to the avatar's. Panoramas are cropped to it, so that they are easy to press. */
const MIN_HEIGHT = moderateScale(40);

interface AutoImageProps {
  /** The picture's possible addresses. If one fails to load, the next is tried. */
  addresses: string[];
  width: number;
  /** Width divided by height. Defaults to a square, because measuring the picture later would move the messages. */
  ratio?: number;
  maxHeight: number;
}

/** A picture in a chat, with a fixed width and a height that follows from its ratio. */
export function AutoImage({ addresses, width, ratio = 1, maxHeight }: AutoImageProps) {
  const [index, setIndex] = useState(0);
  const height = Math.min(maxHeight, Math.max(MIN_HEIGHT, width / ratio));
  return (
    <Image
      src={addresses[index]}
      backgroundColor="#eee"
      keepsBackground
      style={[styles.picture, { width, height }]}
      onError={() => setIndex(index + 1)}
    />
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: moderateScale(4) } });
