import { whenIdle } from '#/platform/idle';
import { routes } from './routes';

/** Fetches the code of all screens one after another while the app has nothing else to do. */
export function prefetchScreens() {
  const waiting = [...new Set(Object.values(routes).map((route) => route.screen))];
  let stopped = false;
  const fetchNext = () => {
    const screen = stopped ? undefined : waiting.shift();
    // A screen that cannot be fetched now is fetched when it is opened.
    if (screen)
      screen()
        .catch(() => {})
        .then(() => whenIdle(fetchNext));
  };
  whenIdle(fetchNext);
  return () => {
    stopped = true;
  };
}
