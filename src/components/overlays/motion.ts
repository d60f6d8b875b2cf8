const slide = (translateY: number) => ({ translateY });
const zoom = () => ({ opacity: 0, scale: 0.8 });
const fade = () => ({ opacity: 0 });

/** How an overlay looks while it is away, given how far it would slide. */
export const motions = {
  slideInUp: slide,
  slideOutDown: slide,
  zoomIn: zoom,
  zoomOut: zoom,
  fadeIn: fade,
  fadeOut: fade,
  none: () => ({}),
};
