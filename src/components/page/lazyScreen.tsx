import { Component, type ComponentType } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { PageView, type PageViewProps } from './PageView';

type LoadScreen = () => Promise<{ default: ComponentType }>;

/** A screen; `preload` fetches the code of a lazy one ahead. */
export type ScreenComponent = ComponentType & { preload?: () => Promise<void> };

/**
 * A screen whose code is fetched when it is opened for the first time; `frame` is what it shows until then. When the
 * code cannot be fetched or the screen crashes, it offers to try again. React's `lazy` would show the frame for 300 ms
 * at least, also when the code is at hand.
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
