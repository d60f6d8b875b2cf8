import { type ReactElement, useEffect, useState } from 'react';
import { afterPaint } from '#/platform/lifecycle/idle';

const RETRY_AFTER = 3000;

/** Whether links, notifications and app state changes are handled yet; the workbench waits for this. */
export const background = { isRunning: false };

function fetchBackground(onFetched: (element: ReactElement) => void) {
  import('./Background').then(
    ({ Background }) => onFetched(<Background />),
    () => setTimeout(() => fetchBackground(onFetched), RETRY_AFTER),
  );
}

/** Loads and starts the app-wide hooks after the first paint. */
export function LateBackground() {
  const [element, setElement] = useState<ReactElement>();
  useEffect(() => afterPaint(() => fetchBackground(setElement)), []);
  // Runs after the effects of `Background`, so its listeners are there.
  useEffect(() => {
    if (element) background.isRunning = true;
  }, [element]);
  return element;
}
