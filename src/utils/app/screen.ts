import { Dimensions, StatusBar } from 'react-native';
import { device } from '#/platform/device/device';
import { keepScreenOn } from '#/platform/device/keepAwake';
import { windowWidth } from '#/theme';

const { width, height } = Dimensions.get('screen');

/** The shorter and the longer side of the screen. */
export const deviceWidth = Math.min(width, height);
export const deviceHeight = Math.max(width, height);

/** Height of a 16:9 picture as wide as the window. */
export const getReactRatio = () => (windowWidth * 9) / 16;

export const isAndroid = () => device.os === 'android';
export const isIPhone = () => device.os === 'ios';
export const isIPhoneX = () => device.hasNotch;
export const isiPhone14Series = isIPhone();

// Room that iPhones, or Android's status bar, take from a screen.
export const adapterPaddingTop = isIPhone() ? 20 : (StatusBar.currentHeight ?? 0);
export const landscapeHeight = isIPhone() ? 20 : 0;
export const heightExtra = isIPhone() ? 5 : 0;

export const onKeepAlwaysBright = keepScreenOn.setKeepScreenOn;
