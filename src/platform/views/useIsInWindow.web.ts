import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

/** Some of the view lies inside the window and the scroll views around it. */
export function useIsInWindow(view: RefObject<View | null>) {
  const [isInWindow, setIsInWindow] = useState(false);
  useEffect(() => {
    const observer = new IntersectionObserver((changes) => setIsInWindow(changes.at(-1)!.isIntersecting));
    observer.observe(view.current as unknown as Element);
    return () => observer.disconnect();
  }, [view]);
  return isInWindow;
}
