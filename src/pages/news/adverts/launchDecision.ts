import { pause } from '#/utils/time/pause';

/** In ms. An advert whose picture takes longer would cover a page that is being read. */
const PATIENCE = 3000;

let settle = () => {};
const settled = new Promise<void>((resolve) => (settle = resolve));

/** Call it when the launch advert is on the screen, or when there is none. */
export const noteLaunchDecision = () => settle();

/** The app's logo stays until then, so that the first page does not appear, vanish and come back. */
export const untilLaunchDecision = () => inTime(settled);

/** Gives up on what comes too late for a launch. */
export const inTime = <Value>(coming: Promise<Value>) => Promise.race([coming, pause(PATIENCE)]);
