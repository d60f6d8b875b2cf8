import { useRef } from 'react';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** Gives a call that acts at once, or when the user has ended what they are writing. */
export function useAfterWriting(isWriting: boolean) {
  const postponed = useRef<() => void>(undefined);
  useUpdateEffect(() => {
    if (isWriting) return;
    postponed.current?.();
    postponed.current = undefined;
  }, [isWriting]);
  return (act: () => void) => {
    if (isWriting) postponed.current = act;
    else act();
  };
}
