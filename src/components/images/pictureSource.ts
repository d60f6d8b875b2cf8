import type { PictureSource } from '#/platform/views/Picture';

const scheme = /^[a-z][a-z\d+.-]*:/i;

/** Turns a picture's address into a source; the services send addresses with and without `https:`. */
export function toPictureSource(src: string | PictureSource): PictureSource {
  if (typeof src !== 'string') return src;
  return { uri: scheme.test(src) || src.includes('http') ? src : `https:${src}` };
}

/** Whether a picture is bundled with the app. In browsers, bundled pictures are addresses with a known size. */
export const isOwnPicture = (source: PictureSource) => typeof source === 'number' || 'height' in source;

/** React Native's resize modes, with the `contentFit` value for each. */
export const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;
export type ResizeMode = keyof typeof fits;
