import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { LogBox } from 'react-native';
import { reportError } from '../reportError';

interface Engine {
  HermesInternal?: { enablePromiseRejectionTracker?: (options: object) => void };
}

export function registerRoot(App: ComponentType) {
  // Warnings appear in the console, but not on top of the app.
  LogBox.ignoreAllLogs();
  // In a release, phones do not mention promises that are rejected without a handler.
  const onUnhandled = (_id: number, error: unknown) => reportError(error);
  if (!__DEV__)
    (globalThis as Engine).HermesInternal?.enablePromiseRejectionTracker?.({ allRejections: true, onUnhandled });
  registerRootComponent(App);
}
