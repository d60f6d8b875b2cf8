import type { ReactNode } from 'react';
import { addOverlay, type OverlayNode } from './overlayLayer';

/** Lays a view over all screens after a delay. Answers the call that takes it away, or keeps it from coming. */
export function modalRootSiblings(render: (close: () => void) => ReactNode, delay = 100) {
  let node: OverlayNode | undefined;
  const close = () => {
    clearTimeout(timer);
    node?.destroy();
  };
  const timer = setTimeout(() => {
    node = addOverlay(render(close));
  }, delay);
  return close;
}
