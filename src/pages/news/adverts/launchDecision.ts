import { inTime } from '#/platform/pause';

/** Milliseconds to wait for the launch advert. A later one would cover a page that the user is already reading. */
export const PATIENCE = 3000;

let settle = () => {};
const settled = new Promise<void>((resolve) => (settle = resolve));

/** To be called when the launch advert is visible, or when there is none. */
export const noteLaunchDecision = () => settle();

/** Resolves when the app's logo can be hidden, so that the launch advert does not replace a page already shown. */
export const untilLaunchDecision = () => inTime(settled, PATIENCE);
