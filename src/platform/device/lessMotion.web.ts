/** Browsers do not tell. */
export const isScreenRead = () => false;

export const prefersLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
