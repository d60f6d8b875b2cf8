import { prefersLessMotion } from '#/platform/device/lessMotion';
import type { Away } from '#/platform/views/Transition';

const fade = (): Away => ({ opacity: 0 });
const slide = (translateY: number) => (prefersLessMotion() ? fade() : { translateY });
const zoom = () => (prefersLessMotion() ? fade() : { opacity: 0, scale: 0.8 });

/** Styles of a hidden overlay, from which its opening animation starts, by animation name and slide distance. */
export const motions = {
  slideInUp: slide,
  slideOutDown: slide,
  zoomIn: zoom,
  zoomOut: zoom,
  fadeIn: fade,
  fadeOut: fade,
  none: () => ({}),
};
