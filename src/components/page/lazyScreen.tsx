import { Component, type ComponentType, lazy, Suspense } from 'react';
import { PageView, type PageViewProps } from './PageView';

type LoadScreen = () => Promise<{ default: ComponentType }>;

/** Screens whose code may be fetched ahead, in the order in which they were declared. */
export const screensToCome = new Set<LoadScreen>();

/**
 * A screen whose code is fetched when it is opened for the first time; `frame` is what it shows until then. When the
 * code cannot be fetched, it offers to try again.
 */
export function lazyScreen(load: LoadScreen, frame?: PageViewProps): ComponentType {
  screensToCome.add(load);
  let Screen = lazy(load);

  return class LazyScreen extends Component<object, { failed: boolean }> {
    override state = { failed: false };

    static getDerivedStateFromError() {
      return { failed: true };
    }

    override componentDidCatch() {
      // The old one would fail for good, here and on the next visit.
      Screen = lazy(load);
    }

    retry = () => this.setState({ failed: false });

    override render() {
      if (this.state.failed) {
        const statusObj = { status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: this.retry } as const;
        return <PageView {...frame} statusObj={statusObj} />;
      }
      return (
        <Suspense fallback={<PageView {...frame} statusObj={{ status: 'LOADING' }} />}>
          <Screen />
        </Suspense>
      );
    }
  };
}
