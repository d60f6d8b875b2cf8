import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';
import { getLocalPath } from '../files/localPath';

/** Captures a mounted view as a JPEG; resolves with the address of a temporary file, or in browsers a data address. */
export async function captureView(view: RefObject<View | null>) {
  // Loaded on demand: the browser's version is large, and few users capture a poster.
  const { captureRef } = await import('react-native-view-shot');
  const result = Platform.OS === 'web' ? 'data-uri' : 'tmpfile';
  // iPhones return a path without "file://".
  return getLocalPath(await captureRef(view, { format: 'jpg', quality: 1, result }));
}
