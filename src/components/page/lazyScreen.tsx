import { Component, type ComponentType, lazy, type PropsWithChildren, Suspense } from 'react';
import { PageView, type PageViewProps } from './PageView';

interface ChunkBoundaryProps extends PropsWithChildren {
  frame?: PageViewProps;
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
    return (
      <PageView
        {...this.props.frame}
        statusObj={{ status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: this.retry }}
      />
    );
  }
}

type LoadScreen = () => Promise<{ default: ComponentType }>;

/** Screens whose code may be fetched ahead, in the order in which they were declared. */
export const screensToCome = new Set<LoadScreen>();

/** A screen whose code is fetched when it is opened for the first time; `frame` is what it shows until then. */
export function lazyScreen(load: LoadScreen, frame?: PageViewProps): ComponentType {
  screensToCome.add(load);
  let Screen = lazy(load);
  return function LazyScreen() {
    return (
      <ChunkBoundary frame={frame} onRetry={() => (Screen = lazy(load))}>
        <Suspense fallback={<PageView {...frame} statusObj={{ status: 'LOADING' }} />}>
          <Screen />
        </Suspense>
      </ChunkBoundary>
    );
  };
}
