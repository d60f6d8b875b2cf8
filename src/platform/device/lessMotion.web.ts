/** Browsers do not report whether a screen reader is running. */
export const hasScreenReader = () => false;

export const prefersLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
