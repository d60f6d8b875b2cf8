import { Dimensions, Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

// Android's "window" leaves out the navigation bar and the cutout, behind which the app draws.
const { width, height } = Dimensions.get(Platform.OS === 'android' ? 'screen' : 'window');
const startsSideways = Platform.OS !== 'web' && width > height;

/** The app fills the screen in portrait, so one size holds for the whole run; a restart may find a film turned sideways. */
export const [windowWidth, windowHeight] = startsSideways ? [height, width] : [width, height];

/** Design px to points; hairlines, fractions and negative sizes stay as they are. */
export const scalePx = (px: number) => (px > 1 ? (px * windowWidth) / buildConfig.designWidth : px);

/**
 * The width of a cell in a row that wraps and is to hold so many of them, in the unit of `room`. It is a hair less than
 * their share: where that is no round number of pixels, the last one would go to the next row.
 */
export const cellWidth = (columns: number, room: number, gap = 0) => (room - (columns - 1) * gap) / columns - 0.01;

/** Grows with the screen more slowly than design px; factor 1 follows the width fully. */
export const moderateScale = (size: number, factor = 0.5) => size + ((size * windowWidth) / 350 - size) * factor;

/** Follows the height of the screen. */
export const verticalScale = (size: number) => (size * windowHeight) / 680;
