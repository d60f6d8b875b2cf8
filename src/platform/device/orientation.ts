import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { announceLock } from './orientationLock';

export function lockPortrait() {
  announceLock(false);
  return lockAsync(OrientationLock.PORTRAIT_UP);
}

export function lockLandscape() {
  announceLock(true);
  return lockAsync(OrientationLock.LANDSCAPE);
}
