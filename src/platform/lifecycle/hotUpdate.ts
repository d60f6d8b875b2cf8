import { useSyncExternalStore } from 'react';
import { device } from '../device/device';
import * as packages from './updatePackages';

export interface UpdateInfo {
  /** True when a newer code package is there; the other fields describe it. */
  update: boolean;
  name?: string;
  description?: string;
  /** Set when the package was published; a leading number above 0 forces the update. */
  metaInfo?: string;
}

interface HotUpdateState {
  updateInfo?: UpdateInfo;
  lastError?: Error;
  /** Bytes of the running download. */
  progress?: { received: number; total: number };
}

let state: HotUpdateState = {};
const listeners = new Set<() => void>();

function change(changes: HotUpdateState) {
  state = { ...state, ...changes };
  listeners.forEach((listener) => listener());
}

/** The client of the hot-update service; it does nothing on its own. */
export const hotUpdate = {
  getState: () => state,
  /** Version of the installed app, under its code packages. */
  packageVersion: device.appVersion,
  /** The code package that runs now; nothing while the installed one runs unchanged. */
  getCurrentVersionInfo: packages.getRunning,
  /** Whether the service has answered. */
  async checkUpdate() {
    try {
      change({ updateInfo: await packages.check() });
      return true;
    } catch (error) {
      change({ lastError: error as Error });
      return false;
    }
  },
  /** Whether the package that the last check found has arrived. */
  async downloadUpdate() {
    change({ progress: undefined });
    try {
      await packages.download(state.updateInfo!, (received, total) => {
        // Without a known total there is nothing to tell.
        if (received <= total) change({ progress: { received, total } });
      });
      return true;
    } catch (error) {
      change({ lastError: error as Error });
      return false;
    }
  },
  /** Restarts the app on the package that has arrived. */
  switchVersion: packages.switchNow,
  /** The package that has arrived runs from the next start on. */
  switchVersionLater: packages.switchLater,
  dismissError: () => change({ lastError: undefined }),
};

export const useHotUpdate = () =>
  useSyncExternalStore((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, hotUpdate.getState);
