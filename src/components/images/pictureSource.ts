import type { PictureSource } from '#/platform/views/Picture';

const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Adds the `https:` that services may leave out. Any "http" counts as a scheme, also after a space: " https://…". */
export const withScheme = (address: string) =>
  SCHEME.test(address) || address.includes('http') ? address : `https:${address}`;

export const toPictureSource = (src: string | PictureSource): PictureSource =>
  typeof src === 'string' ? { uri: withScheme(src) } : src;

/** Whether a picture is bundled with the app. In browsers, bundled pictures are addresses with a known size. */
export const isOwnPicture = (source: PictureSource) => typeof source === 'number' || 'height' in source;

/** React Native's resize modes, with the `contentFit` value for each. */
export const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;
export type ResizeMode = keyof typeof fits;
