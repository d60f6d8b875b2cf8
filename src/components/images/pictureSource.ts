import type { PictureSource } from '#/platform/views/Picture';

const scheme = /^[a-z][a-z\d+.-]*:/i;

/** The services send addresses with and without their scheme. */
export function toPictureSource(src: string | PictureSource): PictureSource {
  if (typeof src !== 'string') return src;
  return { uri: scheme.test(src) || src.includes('http') ? src : `https:${src}` };
}

/** In the browser the app's own pictures are addresses with a known size. */
export const isOwnPicture = (source: PictureSource) => typeof source === 'number' || 'height' in source;

/** The platform's resize modes in the words of `Picture`. */
export const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;
export type ResizeMode = keyof typeof fits;
