import { reloadAppAsync, requireNativeModule } from 'expo';
import { finishWork, prepareRestart } from './restart';

export const killApp = {
  /** Closes the app; Android only, as Apple forbids it. The native module is our own (modules/kill-app). */
  exit: () => finishWork().then(() => requireNativeModule<{ exit(): void }>('KillApp').exit()),
  restart: () => prepareRestart().then(() => reloadAppAsync()),
};
