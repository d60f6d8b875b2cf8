import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { LogBox } from 'react-native';

export function registerRoot(App: ComponentType) {
  // Warnings go to the console; none is drawn over the app.
  LogBox.ignoreAllLogs();
  registerRootComponent(App);
}
