import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image, type ImageProps } from '#/components';

/** A person's picture in a circle, `size` points across. */
export const Portrait = ({ src, size }: { src: ImageProps['src']; size: number }) => (
  <Image src={src || defaultAvatar} style={{ width: size, height: size, borderRadius: size / 2 }} />
);
