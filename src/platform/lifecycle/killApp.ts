import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';
import { prepareRestart } from './restart';

/** iOS lets no app end itself; there `exit` does nothing. */
export const killApp = {
  exit: () => BackHandler.exitApp(),
  restart: () => prepareRestart().then(() => reloadAppAsync()),
};
