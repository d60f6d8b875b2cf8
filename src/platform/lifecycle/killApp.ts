import { reloadAppAsync, requireNativeModule } from 'expo';
import { finishWork, prepareRestart } from './restart';

export const killApp = {
  /** Android only: Apple lets no app end itself. The module is our own (modules/kill-app). */
  exit: () => finishWork().then(() => requireNativeModule<{ exit(): void }>('KillApp').exit()),
  restart: () => prepareRestart().then(() => reloadAppAsync()),
};
