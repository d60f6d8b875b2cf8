import { createWheelSteps, type Step } from './swipes';
import { isTurned, keepsSidewaysDrags } from './touch.web';

/** Distances and speeds are positive towards the next page. */
interface SwipeListeners {
  onDrag: (distance: number) => void;
  onRelease: (distance: number, speed: number) => void;
  onStep: (step: Step) => void;
}

/** A press that moves less than this is a tap. */
const SLOP = 10;
/** The speed is taken over the last milliseconds of a drag. */
const SPEED_SPAN = 100;
/** Elements that handle drags themselves. */
const OWN_GESTURES = '[role=slider], [role=dialog], input, textarea';

/** Of two pagers along the same axis, the inner one takes the press. */
const takenPresses = { horizontal: new WeakSet<Event>(), vertical: new WeakSet<Event>() };

/** Reports drags by finger or mouse along one axis, and the wheel on the vertical one. Returns a cleanup function. */
export function watchSwipes(frame: HTMLElement, horizontal: boolean, { onDrag, onRelease, onStep }: SwipeListeners) {
  let press: PointerEvent | undefined;
  /** Empty until the press has become a drag. */
  let trail: { distance: number; time: number }[] = [];
  let hasDragged = false;
  const wheelStep = createWheelSteps();

  function isForeign({ target }: Event) {
    const owner = (target as Element).closest(OWN_GESTURES);
    if (!owner || !frame.contains(owner)) return false;
    return horizontal || getComputedStyle(owner).touchAction !== keepsSidewaysDrags.touchAction;
  }

  function begin(event: PointerEvent) {
    if (!event.isPrimary) return;
    hasDragged = false;
    const taken = takenPresses[horizontal ? 'horizontal' : 'vertical'];
    press = event.button === 0 && !isForeign(event) && !taken.has(event) ? event : undefined;
    taken.add(event);
  }

  function move(event: PointerEvent) {
    if (event.pointerId !== press?.pointerId) return;
    const [x, y] = [press.clientX - event.clientX, press.clientY - event.clientY];
    const [left, up] = isTurned() ? [y, -x] : [x, y];
    const [along, across] = horizontal ? [left, up] : [up, left];
    if (!trail.length) {
      if (Math.hypot(x, y) < SLOP) return;
      if (Math.abs(along) <= Math.abs(across)) return void (press = undefined);
      hasDragged = true;
      cancelPresses(frame);
    }
    trail.push({ distance: along, time: event.timeStamp });
    onDrag(along);
  }

  function end({ pointerId, type, timeStamp }: PointerEvent) {
    if (pointerId !== press?.pointerId) return;
    const last = trail.at(-1);
    const from = trail.find(({ time }) => timeStamp - time <= SPEED_SPAN) ?? last;
    [press, trail] = [undefined, []];
    if (!last || !from) return;
    if (type === 'pointercancel') return onRelease(0, 0);
    onRelease(last.distance, (last.distance - from.distance) / Math.max(timeStamp - from.time, 1));
  }

  function roll(event: WheelEvent) {
    if (!isForeign(event) && !event.ctrlKey) onStep(wheelStep(event.deltaY, event.timeStamp));
  }

  const cleanUp = new AbortController();
  const { signal } = cleanUp;
  frame.addEventListener('pointerdown', begin, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', end, { signal });
  window.addEventListener('pointercancel', end, { signal });
  // Tab views around the frame would also follow the drag.
  for (const name of ['touchmove', 'mousemove']) {
    frame.addEventListener(name, (event) => trail.length && event.stopPropagation(), { signal, passive: true });
  }
  frame.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  // After a drag with the mouse the browser also sends a click.
  frame.addEventListener('click', (event) => hasDragged && event.detail > 0 && event.stopPropagation(), {
    signal,
    capture: true,
  });
  if (!horizontal) {
    frame.addEventListener('wheel', roll, { signal, passive: true });
    const catchMoves = (event: TouchEvent) =>
      isForeign(event) || event.target?.addEventListener('touchmove', keepFromScrolling, { signal, passive: false });
    frame.addEventListener('touchstart', catchMoves, { signal, passive: false });
  }
  return () => cleanUp.abort();
}

/**
 * Without this the browser takes the tap after a flick for one that stops a scrolling list, and drops it. It listens on
 * the touched element itself: when that is removed during the touch, as a cover is once its video plays, the frame hears
 * no more of it. Pagers of lists do without, as their scrolling would have to wait for the scripts.
 */
const keepFromScrolling = (event: Event) => event.cancelable && event.preventDefault();

/** Views give up a touch when something around them scrolls. */
const cancelPresses = (frame: HTMLElement) => frame.dispatchEvent(new Event('scroll'));
