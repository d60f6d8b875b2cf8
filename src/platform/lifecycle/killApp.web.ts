import { hasPageBefore } from '../device/backKey.web';
import { finishTasks } from './restart';

export const killApp = {
  /** Goes to the page before the app, past the app's two history entries: its first one and the back key's. */
  async exit() {
    if (hasPageBefore()) return window.history.go(-2);
    window.parent.close();
    // Browsers do not let a page close itself when the user has opened it.
    window.parent.location.replace('about:blank');
  },
  restart: () => finishTasks().then(() => window.location.reload()),
};
