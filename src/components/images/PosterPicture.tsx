import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { toHttps } from '#/platform/connections/toHttps';
import { Avatar } from './Avatar';
import { toPictureSource } from './pictureSource';

interface PosterPictureProps {
  src: string | undefined;
  style?: StyleProp<ImageStyle>;
}

/**
 * A remote picture in a view that is captured. Those of `Image` lie in the graphics card's memory, where Android's
 * capture cannot read them, and a browser's capture would stretch them.
 */
export function PosterPicture({ src, style }: PosterPictureProps) {
  const source = src ? toPictureSource(src) : undefined;
  return <Image source={typeof source === 'object' ? { uri: toHttps(source.uri) } : source} style={style} />;
}

/** A person's picture on a poster. */
export const PosterAvatar = ({ src, size, style }: PosterPictureProps & { size: number }) =>
  src ? (
    <PosterPicture src={src} style={[{ width: size, height: size, borderRadius: size / 2 }, style]} />
  ) : (
    <Avatar size={size} style={style} />
  );
