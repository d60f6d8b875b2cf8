import { useEffect, useState } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { getImageSize } from '../files/files';
import type { Size } from './useSize';

/** Kept, so that a row which scrolls back into view has its height from its first draw on. */
const sizes = new Map<string, Size>();

/** How large a picture is in itself; nothing until it has been measured. */
export function usePictureSize(address: string | undefined) {
  const [known, setKnown] = useState(() => ({ address, size: address ? sizes.get(address) : undefined }));
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    getImageSize(address).then(({ w: width, h: height }) => {
      if (!width || !height) return;
      sizes.set(address, { width, height });
      if (isWanted) setKnown({ address, size: { width, height } });
    }, ignoreError);
    return () => {
      isWanted = false;
    };
  }, [address]);
  return known.address === address ? known.size : undefined;
}

/** A picture's width by its height. */
export function usePictureRatio(address: string | undefined) {
  const size = usePictureSize(address);
  return size && size.width / size.height;
}
