import { useRef } from 'react';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** Returns a function that runs its callback at once, or after the user has finished writing a comment. */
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
