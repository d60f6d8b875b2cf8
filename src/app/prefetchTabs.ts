import { whenIdle } from '#/platform/lifecycle/idle';
import { ignoreError } from '#/platform/ignoreError';
import { tabScreens } from './home/tabScreens';

/** Loads the code of all tabs one by one while the app is idle. */
export async function prefetchTabs() {
  for (const screen of Object.values(tabScreens)) {
    await new Promise<void>(whenIdle);
    // A tab that fails to load now is loaded when it is opened.
    await screen.preload?.().catch(ignoreError);
  }
}
