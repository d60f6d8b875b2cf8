import { useEffect, useState } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { getImageSize } from '../files/files';

/** Kept, so that a row which scrolls back into view has its height from its first draw on. */
const ratios = new Map<string, number>();

/** A picture's width by its height; nothing until it has been measured. */
export function usePictureRatio(address: string | undefined) {
  const [known, setKnown] = useState(() => ({ address, ratio: address ? ratios.get(address) : undefined }));
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    getImageSize(address).then(({ w, h }) => {
      if (!w || !h) return;
      ratios.set(address, w / h);
      if (isWanted) setKnown({ address, ratio: w / h });
    }, ignoreError);
    return () => {
      isWanted = false;
    };
  }, [address]);
  return known.address === address ? known.ratio : undefined;
}
