import { moderateScale } from '#/theme';

/** The height of the title bar without the status bar. */
export const BAR_HEIGHT = moderateScale(44);
export const PROFILE_HEIGHT = moderateScale(196);
/** The profile overlaps the title bar by this much, which hides a seam in the background picture. */
export const OVERLAP = 1;
