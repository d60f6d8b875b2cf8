const slide = (translateY: number) => ({ translateY });
const zoom = () => ({ opacity: 0, scale: 0.8 });
const fade = () => ({ opacity: 0 });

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
