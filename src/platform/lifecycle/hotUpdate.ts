import { useSyncExternalStore } from 'react';
import { observable } from '../observable';
import * as packages from './updatePackages';

interface HotUpdateState {
  updateInfo?: packages.UpdateInfo;
  lastError?: Error;
  /** What the last download has received of its total: bytes in browsers, percent on phones. */
  progress?: { received: number; total: number };
}

const state = observable<HotUpdateState>({});
const change = (changes: HotUpdateState) => state.set({ ...state.get(), ...changes });

/** Client of the hot-update service; it only acts when called. */
export const hotUpdate = {
  getState: state.get,
  /** The running code package; undefined while the code installed with the app is running. */
  getCurrentVersionInfo: packages.getRunning,
  /** Checks for an update; resolves with whether the service has answered. */
  async checkUpdate() {
    try {
      change({ updateInfo: await packages.check() });
      return true;
    } catch (error) {
      change({ lastError: error as Error });
      return false;
    }
  },
  /** Downloads the package found by the last check; resolves with whether that succeeded. */
  async downloadUpdate() {
    change({ progress: undefined });
    try {
      await packages.download(state.get().updateInfo!, (received, total) => {
        // The total is 0 when the service does not tell it.
        if (received <= total) change({ progress: { received, total } });
      });
      return true;
    } catch (error) {
      change({ lastError: error as Error });
      return false;
    }
  },
  /** Restarts the app with the downloaded package. */
  switchVersion: packages.switchNow,
  /** Uses the downloaded package from the next start on. */
  switchVersionLater: packages.switchLater,
  dismissError: () => change({ lastError: undefined }),
};

export const useHotUpdate = () => useSyncExternalStore(state.subscribe, state.get);
