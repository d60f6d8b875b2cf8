import type { StyleProp, ViewStyle } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image, type ImageProps } from './Image';

interface AvatarProps extends Pick<
  ImageProps,
  'src' | 'recyclingKey' | 'keepsBackground' | 'isPreload' | 'accessibilityLabel'
> {
  /** Diameter in points. */
  size: number;
  /** Draws a thin white ring around the avatar, for use over pictures. */
  hasRing?: boolean;
  style?: StyleProp<ViewStyle>;
}

const RING = { borderWidth: 1, borderColor: '#ffffff' };

export const Avatar = ({ src, size, hasRing, style, ...rest }: AvatarProps) => (
  <Image
    src={src || defaultAvatar}
    style={[{ width: size, height: size, borderRadius: size / 2 }, hasRing && RING, style]}
    {...rest}
  />
);
