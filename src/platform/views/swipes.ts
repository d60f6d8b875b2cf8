/** A drag over this share of a page turns it at any speed. */
const TURNING_SHARE = 0.2;
/** A flick turns it after a short way. Points per millisecond. */
const FLICK = { speed: 0.3, distance: 24 };
/** How far the pages can be pulled beyond the first and the last. */
const LONGEST_PULL = 120;

export type Step = -1 | 0 | 1;

/** Which page follows a drag. Distance and speed are positive towards the next page. */
export function stepOfDrag(distance: number, speed: number, pageSize: number): Step {
  const way = Math.sign(distance) as Step;
  if (speed * way < -FLICK.speed) return 0;
  const isFlick = speed * way > FLICK.speed && Math.abs(distance) > FLICK.distance;
  return isFlick || Math.abs(distance) > pageSize * TURNING_SHARE ? way : 0;
}

export const resisted = (distance: number) =>
  Math.sign(distance) * LONGEST_PULL * (1 - Math.exp(-Math.abs(distance) / (2 * LONGEST_PULL)));

/** After so many milliseconds without an event, the wheel starts a new swipe. */
const WHEEL_REST = 150;
const WHEEL_DISTANCE = 30;

/** One step for each turn of a wheel or stroke on a touch pad, even if its events go on for longer. */
export function createWheelSteps() {
  let [lastTime, distance, hasStepped] = [-Infinity, 0, false];
  return (delta: number, time: number): Step => {
    if (time - lastTime > WHEEL_REST) [distance, hasStepped] = [0, false];
    lastTime = time;
    distance += delta;
    if (hasStepped || Math.abs(distance) < WHEEL_DISTANCE) return 0;
    hasStepped = true;
    return Math.sign(distance) as Step;
  };
}
