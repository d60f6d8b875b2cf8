import { reloadAppAsync, requireNativeModule } from 'expo';
import { finishTasks, prepareRestart } from './restart';

export const killApp = {
  /** Closes the app; Android only, as Apple forbids it. The native module is our own (modules/kill-app). */
  exit: () => finishTasks().then(() => requireNativeModule<{ exit(): void }>('KillApp').exit()),
  restart: () => prepareRestart().then(() => reloadAppAsync()),
};
