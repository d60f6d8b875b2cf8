import dayjs from 'dayjs';
import { appStorage } from '#/store/appStorage';
import { KEY_SPLASH_AD_SHOW_TIME } from '#/utils/constants';

export const noteLaunchAdvertShown = () =>
  appStorage.setItem(KEY_SPLASH_AD_SHOW_TIME, dayjs().format('YYYY-MM-DD HH:mm:ss'));
