import type { NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { onBackKey } from '#/platform/device/backKey';
import { device } from '#/platform/device/device';
import { killApp } from '#/platform/lifecycle/killApp';
import { showSystemToast } from '#/platform/device/systemToast';
import { navigationRef } from '#/navigation';

const SECOND_PRESS_WITHIN = 3000;

/** Nothing but the home screen on its first tab. */
const isAtHomeRoot = ({ routes: [first, ...others] }: NavigationState) =>
  others.length === 0 && first?.name === 'home' && first.state?.index === 0;

/** Two presses of Android's back key at the home root end the app. Returns the handler for the navigator's state changes. */
export function useBackExit() {
  const hasArrived = useRef(false);
  const isHomeRoot = useRef(false);
  const firstPress = useRef(-Infinity);

  // Registered only once, so that a dialog above the home root always handles the key first.
  useEffect(
    () =>
      onBackKey(() => {
        // In a browser the navigation library does not handle the key.
        const canGoBack = navigationRef.canGoBack();
        if (canGoBack) navigationRef.goBack();
        if (canGoBack || device.os !== 'android' || !isHomeRoot.current) return canGoBack;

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
    // The first change is the arrival of the tabs; until people go somewhere, the key has its usual effect.
    if (hasArrived.current) isHomeRoot.current = !!state && isAtHomeRoot(state);
    hasArrived.current = true;
    firstPress.current = -Infinity;
  };
}
