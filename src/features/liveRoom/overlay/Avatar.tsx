import type { StyleProp, ViewStyle } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image } from '#/components';
import { scalePx } from '#/utils/theme';

interface AvatarProps {
  src: string | undefined;
  /** In design px. */
  size: number;
  hasRing?: boolean;
  style?: StyleProp<ViewStyle>;
}

const RING = { borderWidth: 1, borderColor: '#ffffff' };

export function Avatar({ src, size, hasRing, style }: AvatarProps) {
  const width = scalePx(size);
  return (
    <Image
      src={src || defaultAvatar}
      style={[{ width, height: width, borderRadius: width / 2 }, hasRing && RING, style]}
    />
  );
}
