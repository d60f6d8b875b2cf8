import { Image } from 'react-native';
import { toHttps } from '#/platform/connections/toHttps';

/** Measures a picture. Some addresses begin with `//`, to which phones need `https:` added. */
export const getImageSize = (path: string) =>
  new Promise<{ w: number; h: number; path: string }>((resolve, reject) => {
    Image.getSize(toHttps(path.replace(/^\/\//, 'https://')), (w, h) => resolve({ w, h, path }), reject);
  });
