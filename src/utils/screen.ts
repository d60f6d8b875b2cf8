import { Dimensions } from 'react-native';
import { device } from '#/platform/device';
import { setKeepScreenOn } from '#/platform/keepAwake';
import { windowWidth } from './theme';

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

export const onKeepAlwaysBright = setKeepScreenOn;
