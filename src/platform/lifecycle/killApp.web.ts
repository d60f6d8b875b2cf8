import { finishWork } from './restart';

export const killApp = {
  exit() {
    window.close();
    // Browsers do not let a page close itself when the user has opened it.
    window.location.replace('about:blank');
  },
  restart: () => finishWork().then(() => window.location.reload()),
};
