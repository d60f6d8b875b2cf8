export { NewsADView } from './NewsADView';
export { openAdvert } from './openAdvert';
export { handleHideVideo } from './playingAdvert';
export { SplashAD } from './SplashAD';
