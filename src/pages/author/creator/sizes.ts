import { moderateScale } from '#/utils/theme';

/** Below the system's own bar. */
export const BAR_HEIGHT = moderateScale(44);
export const PROFILE_HEIGHT = moderateScale(196);
