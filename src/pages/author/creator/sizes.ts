import { moderateScale } from '#/theme';

/** Below the system's own bar. */
export const BAR_HEIGHT = moderateScale(44);
export const PROFILE_HEIGHT = moderateScale(196);
/** The profile lies this much over the bar, or a seam shows in the picture behind the two. */
export const OVERLAP = 1;
