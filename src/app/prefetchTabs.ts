import { whenIdle } from '#/platform/lifecycle/idle';
import { ignoreError } from '#/platform/ignoreError';
import { tabScreens } from './home/tabScreens';

/** Fetches the code of all tabs, one after another, while the app has nothing else to do. */
export async function prefetchTabs() {
  for (const screen of Object.values(tabScreens)) {
    await new Promise<void>(whenIdle);
    // A tab that cannot be fetched now is fetched when it is opened.
    await screen.preload?.().catch(ignoreError);
  }
}
