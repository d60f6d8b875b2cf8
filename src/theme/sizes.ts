import { Dimensions, Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

// Android's "window" size excludes the navigation bar and the cutout, although the app draws behind them.
const { width, height } = Dimensions.get(Platform.OS === 'android' ? 'screen' : 'window');
const startsSideways = Platform.OS !== 'web' && width > height;

/**
 * Size of the window in portrait, measured once: it does not change, as the app fills the screen. After a restart
 * during a film the window may still be in landscape, so its sides are swapped.
 */
export const [windowWidth, windowHeight] = startsSideways ? [height, width] : [width, height];

/** Converts design px to points; values up to 1, such as hairlines and fractions, stay unchanged. */
export const scalePx = (px: number) => (px > 1 ? (px * windowWidth) / buildConfig.designWidth : px);

/**
 * Width of a cell when `columns` of them fill a row that is `room` wide. Slightly less than the exact share, or
 * rounding could wrap the last cell into the next row.
 */
export const cellWidth = (columns: number, room: number, gap = 0) => (room - (columns - 1) * gap) / columns - 0.01;

/** Adapts a size for screens 350 points wide to the real width, by half the difference; with factor 1 in full. */
export const moderateScale = (size: number, factor = 0.5) => size + ((size * windowWidth) / 350 - size) * factor;

/** Scales a size for screens 680 points high to the real height. */
export const verticalScale = (size: number) => (size * windowHeight) / 680;
