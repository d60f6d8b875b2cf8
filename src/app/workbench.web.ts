import { CommonActions, StackActions } from '@react-navigation/native';
import { navigationRef } from '#/navigation';
import { reduxLogin } from '#/store/slices/authReducer';
import { reducer, type RootState, store } from '#/store/store';
import { background } from './LateBackground';

/** Functions for browser tests and for developers in the console; phones do not have them. */
const workbench = {
  ready: () => navigationRef.isReady() && background.isRunning,
  navigate: (name: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(name, params)),
  push: (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params)),
  route: () => navigationRef.getCurrentRoute(),
  /** Number of screens on the root stack; the home tabs count as one. */
  depth: () => navigationRef.getRootState()?.routes.length,
  routeNames: () => navigationRef.getRootState()?.routeNames,
  state: () => store.getState(),
  /** Replaces the store's state, such as by one that `state` returned earlier. */
  rewind(state: RootState) {
    store.replaceReducer(() => state);
    store.replaceReducer(reducer);
  },
  services: () => import('./workbenchServices'),
  signIn: (Token: string) => store.dispatch(reduxLogin({ Token })),
};

export type Workbench = typeof workbench;

if (process.env.EXPO_PUBLIC_WORKBENCH) Object.assign(globalThis, { workbench });
