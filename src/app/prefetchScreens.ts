import { screensToCome } from '#/components';
import { whenIdle } from '#/platform/idle';
import { ignoreError } from '#/utils/ignoreError';

/** Fetches the code of all screens one after another while the app has nothing else to do. */
export function prefetchScreens() {
  whenIdle(async () => {
    const [load] = screensToCome;
    if (!load) return;
    screensToCome.delete(load);
    // A screen that cannot be fetched now is fetched when it is opened.
    await load().catch(ignoreError);
    prefetchScreens();
  });
}
