import { StyleSheet } from 'react-native';
import { moderateScale, themeMap } from '#/theme';

/** Duration of one cycle of the loading dots, in ms. Each dot grows for a quarter of it and shrinks for another. */
export const DOTS_CYCLE = 1200;
/** Delay of each loading dot within a cycle, in ms. */
export const DOT_DELAYS = [0, 200, 400, 600];

const SIZE = moderateScale(6);

export const dotStyles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dot: { width: SIZE, height: SIZE, margin: SIZE / 2, borderRadius: SIZE / 2, backgroundColor: themeMap.$Primary },
});
