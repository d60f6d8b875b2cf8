import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { LogBox } from 'react-native';

export function registerRoot(App: ComponentType) {
  // Warnings appear in the console, but not on top of the app.
  LogBox.ignoreAllLogs();
  registerRootComponent(App);
}
