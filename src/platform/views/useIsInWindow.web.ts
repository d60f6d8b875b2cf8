import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

/** Whether the view is at least partly visible, inside the window and all surrounding scroll views. */
export function useIsInWindow(view: RefObject<View | null>) {
  const [isInWindow, setIsInWindow] = useState(false);
  useEffect(() => {
    const observer = new IntersectionObserver((changes) => setIsInWindow(changes.at(-1)!.isIntersecting));
    observer.observe(view.current as unknown as Element);
    return () => observer.disconnect();
  }, [view]);
  return isInWindow;
}
