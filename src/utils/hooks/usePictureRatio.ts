import { useEffect, useState } from 'react';
import { reportError } from '#/platform/reportError';
import { getImageSize } from '../files/getImageSize';
import type { Size } from './useSize';

/** Cache of measured picture sizes, so that rows mounted again while scrolling have their height at once. */
const sizes = new Map<string, Size>();

/** The natural size of a picture; undefined until measured. */
export function usePictureSize(address: string | undefined) {
  const [known, setKnown] = useState(() => ({ address, size: address ? sizes.get(address) : undefined }));
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    getImageSize(address).then(({ w: width, h: height }) => {
      if (!width || !height) return;
      const size = { width, height };
      sizes.set(address, size);
      if (isWanted) setKnown({ address, size });
    }, reportError);
    return () => {
      isWanted = false;
    };
  }, [address]);
  return known.address === address ? known.size : undefined;
}

/** The ratio of a picture's width to its height. */
export function usePictureRatio(address: string | undefined) {
  const size = usePictureSize(address);
  return size && size.width / size.height;
}
