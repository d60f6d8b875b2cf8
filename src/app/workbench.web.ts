import { CommonActions, StackActions } from '@react-navigation/native';
import { onEvent } from '#/utils/appEvents';
import { pushRecord } from '#/platform/media/pusher';
import { reduxLogin } from '#/store/slices/authReducer';
import { reducer, type RootState, store } from '#/store/store';
import { navigationRef } from '#/navigation';
import { background } from './LateBackground';

/** What browser tests steer and people try from the console; phones have none of it. */
const workbench = {
  ready: () => navigationRef.isReady() && background.isRunning,
  navigate: (name: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(name, params)),
  push: (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params)),
  route: () => navigationRef.getCurrentRoute(),
  /** How many screens lie on the root stack; the tabs count as one. */
  depth: () => navigationRef.getRootState()?.routes.length,
  routeNames: () => navigationRef.getRootState()?.routeNames,
  state: () => store.getState(),
  /** Puts the store back to what `state` gave earlier. */
  rewind(state: RootState) {
    store.replaceReducer(() => state);
    store.replaceReducer(reducer);
  },
  services: () => import('./workbenchServices'),
  onEvent,
  pushRecord,
  signIn: (Token: string) => store.dispatch(reduxLogin({ Token })),
};

export type Workbench = typeof workbench;

if (process.env.EXPO_PUBLIC_WORKBENCH) Object.assign(globalThis, { workbench });
