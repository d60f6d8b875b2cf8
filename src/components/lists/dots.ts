import { StyleSheet } from 'react-native';
import { moderateScale, themeMap } from '#/theme';

/** Duration of one cycle of the loading dots, in ms. */
export const DOTS_CYCLE = 1200;
/** Delay of each loading dot within a cycle, in ms. */
export const DOT_DELAYS = [0, 200, 400, 600];

const size = moderateScale(6);

export const dotStyles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dot: { width: size, height: size, margin: size / 2, borderRadius: size / 2, backgroundColor: themeMap.$Primary },
});
