/** As in index.html: in an upright window a landscape app lies on its side, while touches keep the window's axes. */
export const isTurned = () =>
  document.documentElement.classList.contains('landscape') && matchMedia('(orientation: portrait)').matches;

/** For views with drags of their own: nothing around them scrolls. */
export const keepsDrags = { touchAction: 'none', userSelect: 'none' };
/** The same for sideways drags alone. */
export const keepsSidewaysDrags = { touchAction: 'pan-y', userSelect: 'none' };
