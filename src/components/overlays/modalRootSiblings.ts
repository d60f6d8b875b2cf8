import type { ReactNode } from 'react';
import { addOverlay, type OverlayNode } from './overlayLayer';

/** Shows a view above all screens after a delay. Returns a function that removes the view or cancels the delay. */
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
