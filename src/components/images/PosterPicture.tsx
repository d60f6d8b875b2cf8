import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { toHttps } from '#/platform/connections/toHttps';
import { Avatar } from './Avatar';
import { withScheme } from './pictureSource';

interface PosterPictureProps {
  src: string | undefined;
  style?: StyleProp<ImageStyle>;
}

/**
 * A remote picture in a view that is captured. The kit's `Image` is no use there: Android keeps its pictures in
 * graphics memory, which a capture cannot read, and a browser's capture would stretch them.
 */
export const PosterPicture = ({ src, style }: PosterPictureProps) => (
  <Image source={src ? { uri: toHttps(withScheme(src)) } : undefined} style={style} />
);

export const PosterAvatar = ({ src, size, style }: PosterPictureProps & { size: number }) =>
  src ? (
    <PosterPicture src={src} style={[{ width: size, height: size, borderRadius: size / 2 }, style]} />
  ) : (
    // React Native's own `Image` cannot draw the default avatar, an SVG.
    <Avatar size={size} style={style} />
  );
