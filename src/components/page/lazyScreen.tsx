import { Component, type ComponentType } from 'react';
import { ignoreError } from '#/platform/ignoreError';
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
  let loaded: ComponentType | undefined;

  return class LazyScreen extends Component<object, { Screen?: ComponentType; failed: boolean }> {
    override state = { Screen: loaded, failed: false };

    static async preload() {
      loaded ??= (await load()).default;
    }

    static getDerivedStateFromError() {
      return { failed: true };
    }

    override componentDidMount() {
      if (!this.state.Screen) this.fetch();
    }

    fetch() {
      LazyScreen.preload().then(
        () => this.setState({ Screen: loaded }),
        (error) => {
          ignoreError(error);
          this.setState({ failed: true });
        },
      );
    }

    retry = () => this.setState({ failed: false }, () => this.fetch());

    override render() {
      const { Screen, failed } = this.state;
      if (failed) {
        const statusObj = { status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: this.retry } as const;
        return <PageView {...frame} statusObj={statusObj} />;
      }
      return Screen ? <Screen /> : <PageView {...frame} statusObj={{ status: 'LOADING' }} />;
    }
  };
}
