import { type ComponentType, useEffect, useState } from 'react';
import { PageBoundary } from './ErrorBoundary';
import { PageView, type PageViewProps } from './PageView';

type LoadScreen = () => Promise<{ default: ComponentType }>;

/** A screen component; `preload` loads the code of a lazy screen ahead of time. */
export type ScreenComponent = ComponentType & { preload?: () => Promise<void> };

/**
 * A screen whose code is loaded when it is first opened; `frame` is its placeholder. When loading fails or the screen
 * crashes, the user can retry. React's `lazy` would show the placeholder for at least 300 ms, even when the code is
 * cached.
 */
export function lazyScreen(load: LoadScreen, frame?: PageViewProps): ScreenComponent {
  let LoadedScreen: ComponentType | undefined;
  async function preload() {
    LoadedScreen ??= (await load()).default;
  }

  function LazyScreen() {
    const [Screen, setScreen] = useState(() => LoadedScreen);
    const [failure, setFailure] = useState<Error>();
    useEffect(() => {
      if (!Screen) preload().then(() => setScreen(() => LoadedScreen), setFailure);
    }, [Screen]);
    // `PageBoundary` catches the error and offers to retry.
    if (failure) throw failure;
    return Screen ? <Screen /> : <PageView {...frame} statusObj={{ status: 'LOADING' }} />;
  }

  const LazyRoute = () => (
    <PageBoundary {...frame}>
      <LazyScreen />
    </PageBoundary>
  );
  return Object.assign(LazyRoute, { preload });
}
