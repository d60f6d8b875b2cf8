import { useEffect } from 'react';
import { whenIdle } from '#/platform/lifecycle/idle';
import { ignoreError } from '#/platform/ignoreError';
import { linkedScreens } from '#/platform/lifecycle/linkedScreens';
import { frontRoute, navigationRef } from '#/navigation';
import { tabs } from './home/tabs';
import { homeTabs } from './routes';
import { screens } from './screens';

const frontName = () => frontRoute()?.name ?? '';

async function prefetchFrom(route: string) {
  for (const name of [...(homeTabs.has(route) ? homeTabs : []), ...linkedScreens(route)]) {
    await new Promise<void>(whenIdle);
    if (frontName() !== route) return;
    // A screen that cannot be fetched now is fetched when it is opened.
    await [...tabs, ...screens]
      .find((target) => target.name === name)
      ?.screen.preload?.()
      .catch(ignoreError);
  }
}

/** Fetches the code of what the screen in front links to, one after another, while the app has nothing else to do. */
export function usePrefetch() {
  useEffect(() => {
    let front = '';
    function follow() {
      if (front === frontName()) return;
      front = frontName();
      prefetchFrom(front);
    }
    follow();
    return navigationRef.addListener('state', follow);
  }, []);
}
