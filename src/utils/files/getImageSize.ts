import { Image } from 'react-native';
import { toHttps } from '#/platform/connections/toHttps';

export const getImageSize = (path: string) =>
  new Promise<{ w: number; h: number; path: string }>((resolve, reject) => {
    Image.getSize(toHttps(path), (w, h) => resolve({ w, h, path }), reject);
  });
