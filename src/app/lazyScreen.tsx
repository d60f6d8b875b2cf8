import { Component, type ComponentType, lazy, type PropsWithChildren, Suspense } from 'react';
import { PageView } from '#/components';
import type { Route } from '#/pages/route';

interface ChunkBoundaryProps extends PropsWithChildren {
  onRetry: () => void;
}

/** Catches a screen's code that could not be fetched and offers to fetch it again. */
class ChunkBoundary extends Component<ChunkBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  retry = () => {
    this.props.onRetry();
    this.setState({ failed: false });
  };

  override render() {
    if (!this.state.failed) return this.props.children;
    return <PageView statusObj={{ status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: this.retry }} />;
  }
}

/** The component of a route whose code is fetched when the screen is opened for the first time. */
export function lazyScreen({ screen }: Route): ComponentType {
  let Screen = lazy(screen);
  return function LazyScreen() {
    return (
      <ChunkBoundary onRetry={() => (Screen = lazy(screen))}>
        <Suspense fallback={<PageView statusObj={{ status: 'LOADING' }} />}>
          <Screen />
        </Suspense>
      </ChunkBoundary>
    );
  };
}
