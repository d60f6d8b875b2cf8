import type { NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { navigationRef } from '#/navigation';
import { onBackKey } from '#/platform/device/backKey';
import { device } from '#/platform/device/device';
import { showSystemToast } from '#/platform/device/systemToast';
import { killApp } from '#/platform/lifecycle/killApp';

const SECOND_PRESS_WITHIN = 3000;

/** Whether the home screen is the only one open and shows its first tab. */
const isAtHomeRoot = ({ routes: [first, ...others] }: NavigationState) =>
  others.length === 0 && first?.name === 'home' && first.state?.index === 0;

/** On Android, a second back press on the first home tab closes the app. Returns the handler of navigation changes. */
export function useBackExit() {
  const hasMounted = useRef(false);
  const isHomeRoot = useRef(false);
  /** Time of the first of two presses; after any navigation, the next press is a first one again. */
  const firstPress = useRef(-Infinity);

  // The listener subscribes only once, so that a dialog opened later gets the back key first.
  useEffect(
    () =>
      onBackKey(() => {
        // In browsers, the navigation library does not handle the back key.
        if (navigationRef.canGoBack()) {
          navigationRef.goBack();
          return true;
        }
        if (device.os !== 'android' || !isHomeRoot.current) return false;

        if (Date.now() - firstPress.current < SECOND_PRESS_WITHIN) {
          killApp.exit();
        } else {
          firstPress.current = Date.now();
          showSystemToast('再次滑動退出應用');
        }
        return true;
      }),
    [],
  );

  return function handleStateChange(state: NavigationState | undefined) {
    // The first change is the navigator's mounting. Until the user navigates, a single press leaves the app.
    if (hasMounted.current) isHomeRoot.current = !!state && isAtHomeRoot(state);
    hasMounted.current = true;
    firstPress.current = -Infinity;
  };
}
