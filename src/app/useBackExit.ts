import type { NavigationState } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { onBackKey } from '#/platform/device/backKey';
import { device } from '#/platform/device/device';
import { killApp } from '#/platform/lifecycle/killApp';
import { showSystemToast } from '#/platform/device/systemToast';
import { navigationRef } from '#/utils/navigation';

const SECOND_PRESS_WITHIN = 3000;

/** Nothing but the home screen on its first tab. */
const isAtHomeRoot = ({ routes: [first, ...others] }: NavigationState) =>
  others.length === 0 && first?.name === 'home' && first.state?.index === 0;

function goBack() {
  const canGoBack = navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}

/** Two presses of Android's back key at the home root end the app. Returns the handler for the navigator's state changes. */
export function useBackExit() {
  const [isHomeRoot, setIsHomeRoot] = useState(false);
  const hasArrived = useRef(false);

  // In a browser the navigation library does not handle the key.
  useEffect(() => onBackKey(goBack), []);

  useEffect(() => {
    if (device.os !== 'android' || !isHomeRoot) return;
    let firstPress = -Infinity;
    return onBackKey(function onExitAndroidApplication() {
      if (Date.now() - firstPress < SECOND_PRESS_WITHIN) {
        killApp.exit();
      } else {
        firstPress = Date.now();
        showSystemToast('再次滑動退出應用');
      }
      return true;
    });
  }, [isHomeRoot]);

  return function handleStateChange(state: NavigationState | undefined) {
    // The first change is the arrival of the tabs; until people go somewhere, the key has its usual effect.
    if (hasArrived.current) setIsHomeRoot(!!state && isAtHomeRoot(state));
    hasArrived.current = true;
  };
}
