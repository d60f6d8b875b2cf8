import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';
import { getLocalPath } from '../files/localPath';

/** Draws a mounted view into a JPEG, and gives its address: a temporary file, or data in the browser. */
export async function captureView(view: RefObject<View | null>) {
  // The browser's form is large, and most who see a poster never capture it.
  const { captureRef } = await import('react-native-view-shot');
  const result = Platform.OS === 'web' ? 'data-uri' : 'tmpfile';
  // iPhones give a bare path.
  return getLocalPath(await captureRef(view, { format: 'jpg', quality: 1, result }));
}
