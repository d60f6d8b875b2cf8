import { whenIdle } from '#/platform/lifecycle/idle';
import { ignoreError } from '#/platform/ignoreError';
import { tabs } from './home/tabs';

/** Fetches the code of all tabs, one after another, while the app has nothing else to do. */
export async function prefetchTabs() {
  for (const { screen } of tabs) {
    await new Promise<void>(whenIdle);
    // A tab that cannot be fetched now is fetched when it is opened.
    await screen.preload?.().catch(ignoreError);
  }
}
