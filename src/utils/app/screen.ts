import { device } from '#/platform/device/device';
import { keepScreenOn } from '#/platform/device/keepAwake';
import { windowWidth } from '#/theme';

/** Height of a 16:9 picture as wide as the window. */
export const getReactRatio = () => (windowWidth * 9) / 16;

/** Also true on iPads. */
export const isIPhone = () => device.os === 'ios';

export const onKeepAlwaysBright = keepScreenOn.setKeepScreenOn;
