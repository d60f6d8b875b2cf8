import { moderateScale } from '#/theme';

/** Milliseconds until the controls hide, and the duration of their animation. */
export const controlDismissTime = 5000;
export const animatedDuration = 300;
/** Duration of animations in the short-video player, in ms. */
export const QUICK_DURATION = 200;

/** Height of a row of controls, which is also the size of its square buttons. */
export const getControlBarHeight = (isFull: boolean) => moderateScale(isFull ? 45 : 35);
/** Height of the full player's lower bar, in which the slider has a row of its own in full screen. */
export const getFooterHeight = (isFull: boolean) => getControlBarHeight(isFull) * (isFull ? 2 : 1);

export const maximumTrackTintColor = 'rgba(255, 255, 255, 0.35)';

/** White text with a shadow, readable even on bright videos. */
export const textOverVideo = {
  color: '#fff',
  textShadowColor: 'rgba(0, 0, 0, 0.35)',
  textShadowOffset: { width: 1, height: 1 },
  textShadowRadius: 1,
};
