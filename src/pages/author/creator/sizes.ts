import { moderateScale } from '#/utils/theme';

// Whole points, or a seam shows in the picture behind the two.
/** Below the system's own bar. */
export const BAR_HEIGHT = Math.round(moderateScale(44));
export const PROFILE_HEIGHT = Math.round(moderateScale(196));
