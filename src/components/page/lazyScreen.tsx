import { Component, type ComponentType } from 'react';
import { reportError } from '#/platform/reportError';
import { PageView, type PageViewProps } from './PageView';

type LoadScreen = () => Promise<{ default: ComponentType }>;

/** A screen component; `preload` loads the code of a lazy screen ahead of time. */
export type ScreenComponent = ComponentType & { preload?: () => Promise<void> };

interface LazyScreenProps {
  /** Loads the screen's code, unless it is there already. */
  preload: () => Promise<void>;
  getLoaded: () => ComponentType | undefined;
  frame?: PageViewProps;
}

class LazyScreen extends Component<LazyScreenProps, { Screen?: ComponentType; failed: boolean }> {
  override state = { Screen: this.props.getLoaded(), failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidMount() {
    if (!this.state.Screen) this.fetch();
  }

  fetch() {
    this.props.preload().then(
      () => this.setState({ Screen: this.props.getLoaded() }),
      (error) => {
        reportError(error);
        this.setState({ failed: true });
      },
    );
  }

  retry = () => this.setState({ failed: false }, () => this.fetch());

  override render() {
    const { Screen, failed } = this.state;
    const { frame } = this.props;
    if (failed) {
      const statusObj = { status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: this.retry } as const;
      return <PageView {...frame} statusObj={statusObj} />;
    }
    return Screen ? <Screen /> : <PageView {...frame} statusObj={{ status: 'LOADING' }} />;
  }
}

/**
 * A screen whose code is loaded when it is first opened; `frame` is its placeholder. When loading fails or the screen
 * crashes, the user can retry. React's `lazy` would show the placeholder for at least 300 ms, even when the code is
 * cached.
 */
export function lazyScreen(load: LoadScreen, frame?: PageViewProps): ScreenComponent {
  let loaded: ComponentType | undefined;
  const getLoaded = () => loaded;
  async function preload() {
    loaded ??= (await load()).default;
  }
  const LazyRoute = () => <LazyScreen preload={preload} getLoaded={getLoaded} frame={frame} />;
  return Object.assign(LazyRoute, { preload });
}
