import { Dimensions, Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

const { width, height } = Dimensions.get('window');
const startsSideways = Platform.OS !== 'web' && width > height;

/** The app fills the screen in portrait, so one size holds for the whole run; a restart may find a film turned sideways. */
export const [windowWidth, windowHeight] = startsSideways ? [height, width] : [width, height];

/** Design px to points; hairlines, fractions and negative sizes stay as they are. */
export const scalePx = (px: number) => (px > 1 ? (px * windowWidth) / buildConfig.designWidth : px);

/** Grows with the screen more slowly than design px; factor 1 follows the width fully. */
export const moderateScale = (size: number, factor = 0.5) => size + ((size * windowWidth) / 350 - size) * factor;

/** Follows the height of the screen. */
export const verticalScale = (size: number) => (size * windowHeight) / 680;
