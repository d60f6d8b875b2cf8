/** Share of a page that a drag must cover to turn the page, at any speed. */
const TURNING_SHARE = 0.2;
/** Minimum speed (in points per ms) and distance of a flick, which turns the page after a short drag. */
const FLICK = { speed: 0.3, distance: 24 };
/** Maximum distance that pages and lists can be pulled beyond their edge. */
const LONGEST_PULL = 120;

/** How a page slides into view in browsers: the time in ms and the Bézier curve. */
export const SLIDE = { duration: 260, curve: [0.2, 0.8, 0.3, 1] } as const;

export type Step = -1 | 0 | 1;

/** Returns the direction in which a drag turns the page, or 0. All values are positive towards the next page. */
export function stepOfDrag(distance: number, speed: number, pageSize: number): Step {
  const direction = Math.sign(distance) as Step;
  if (speed * direction < -FLICK.speed) return 0;
  const isFlick = speed * direction > FLICK.speed && Math.abs(distance) > FLICK.distance;
  return isFlick || Math.abs(distance) > pageSize * TURNING_SHARE ? direction : 0;
}

/** How far a page or list moves beyond its edge: half as far as the finger at first, then less and less. */
export const resisted = (distance: number) =>
  Math.sign(distance) * LONGEST_PULL * (1 - Math.exp(-Math.abs(distance) / (2 * LONGEST_PULL)));

/** Milliseconds without a wheel event after which the next one starts a new swipe. */
const WHEEL_REST = 150;
/** Distance in px that the wheel must scroll to count as a swipe. */
const WHEEL_DISTANCE = 30;

/** Detects one swipe per turn of the wheel or stroke on a touch pad, however long its events continue. */
export function createWheelSteps() {
  let lastTime = -Infinity;
  let distance = 0;
  let hasStepped = false;
  return (delta: number, time: number): Step => {
    if (time - lastTime > WHEEL_REST) {
      distance = 0;
      hasStepped = false;
    }
    lastTime = time;
    distance += delta;
    if (hasStepped || Math.abs(distance) < WHEEL_DISTANCE) return 0;
    hasStepped = true;
    return Math.sign(distance) as Step;
  };
}
