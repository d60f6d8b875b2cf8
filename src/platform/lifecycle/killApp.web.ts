import { finishWork } from './restart';

export const killApp = {
  exit() {
    window.close();
    // A page that the user opened may not close itself.
    window.location.replace('about:blank');
  },
  restart: () => finishWork().then(() => window.location.reload()),
};
