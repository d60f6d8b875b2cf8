import { createWheelSteps, type Step } from './swipes';
import { isTurned, keepsSidewaysDrags, rowAround, SLIDERS_AND_FIELDS, TAP_DISTANCE } from './touch.web';

/** Distances and speeds are positive towards the next page. */
interface SwipeOptions {
  /** Whether lists in the frame have to scroll without waiting for the script. */
  hasLists?: boolean;
  onDrag: (distance: number) => void;
  onRelease: (distance: number, speed: number) => void;
  onStep?: (step: Step) => void;
}

/** The speed of a drag is measured over its last milliseconds. */
const SPEED_SPAN = 100;
/** A drag over a list turns the page only if it begins this much more sideways than upright; others scroll the list. */
const SIDEWAYS_OVER_LISTS = 4 / 3;
/** Elements that may handle a drag themselves. */
const DRAG_OWNERS = `${SLIDERS_AND_FIELDS}, [role=dialog]`;

/** When two nested pagers have the same axis, the inner one handles the press. */
const takenPresses = { horizontal: new WeakSet<Event>(), vertical: new WeakSet<Event>() };

/** Reports drags along one axis, and for vertical pagers the wheel. Returns the function that unsubscribes. */
export function watchSwipes(
  frame: HTMLElement,
  horizontal: boolean,
  { hasLists, onDrag, onRelease, onStep }: SwipeOptions,
) {
  let press: PointerEvent | undefined;
  /** All positions of the drag; empty while the press is still a tap. */
  let trail: { distance: number; time: number }[] = [];
  const wheelStep = createWheelSteps();

  /** Whether an element inside the frame, such as a slider or a row, handles the gesture itself. */
  function isHandledInside({ target }: Event) {
    const owner = (horizontal && rowAround(target)) || (target as Element).closest(DRAG_OWNERS);
    if (!owner || !frame.contains(owner)) return false;
    // Elements that handle sideways drags only leave vertical ones to the pager.
    return horizontal || getComputedStyle(owner).touchAction !== keepsSidewaysDrags.touchAction;
  }

  function begin(event: PointerEvent) {
    if (!event.isPrimary) return;
    const taken = takenPresses[horizontal ? 'horizontal' : 'vertical'];
    press = event.button === 0 && !isHandledInside(event) && !taken.has(event) ? event : undefined;
    taken.add(event);
  }

  function move({ clientX, clientY }: PointerEvent | Touch, time: number) {
    if (!press) return;
    const x = press.clientX - clientX;
    const y = press.clientY - clientY;
    // To the user of a turned app, up in the window is left, and right is up.
    const [left, up] = isTurned() ? [y, -x] : [x, y];
    const [along, across] = horizontal ? [left, up] : [up, left];
    if (!trail.length) {
      if (Math.hypot(x, y) < TAP_DISTANCE) return;
      const isAlong = Math.abs(along) > Math.abs(across) * (hasLists ? SIDEWAYS_OVER_LISTS : 1);
      if (!isAlong) return void (press = undefined);
      cancelPresses(frame);
      // A busy browser may report a whole flick as one move.
      trail.push({ distance: 0, time: press.timeStamp });
    }
    trail.push({ distance: along, time });
    onDrag(along);
  }

  /** Ends the press and returns the positions of its drag. */
  function end() {
    const drag = trail;
    press = undefined;
    trail = [];
    return drag;
  }

  const cancel = () => end().length > 0 && onRelease(0, 0);

  function release({ timeStamp }: Event) {
    const drag = end();
    const last = drag.at(-1);
    if (!last) return;
    const from = drag.find(({ time }) => timeStamp - time <= SPEED_SPAN) ?? last;
    onRelease(last.distance, (last.distance - from.distance) / Math.max(timeStamp - from.time, 1));
  }

  function handleWheel(event: WheelEvent) {
    if (!isHandledInside(event) && !event.ctrlKey) onStep?.(wheelStep(event.deltaY, event.timeStamp));
  }

  const cleanUp = new AbortController();
  const { signal } = cleanUp;
  frame.addEventListener('pointerdown', begin, { signal });
  const isPressed = ({ pointerId }: PointerEvent) => pointerId === press?.pointerId;
  /** A touch over lists goes on: browsers cancel only its pointer events, not its touch events. */
  const isCancelled = (event: PointerEvent) => isPressed(event) && !(hasLists && event.pointerType === 'touch');
  window.addEventListener('pointermove', (event) => isPressed(event) && move(event, event.timeStamp), { signal });
  window.addEventListener('pointerup', (event) => isPressed(event) && release(event), { signal });
  window.addEventListener('pointercancel', (event) => isCancelled(event) && cancel(), { signal });

  /**
   * A listener that may prevent scrolling would slow down the lists. Without one, the browser takes every drag for
   * scrolling: it cancels the pointer and goes on with touch events only. Until then, each event comes in both forms,
   * and the second changes nothing. The touched element gets touch events even after its removal.
   */
  function followTouch({ target }: TouchEvent) {
    const options = { signal, passive: true };
    target?.addEventListener('touchmove', moveTouch as EventListener, options);
    target?.addEventListener('touchend', release, options);
    target?.addEventListener('touchcancel', cancel, options);
  }
  const moveTouch = ({ touches, timeStamp }: TouchEvent) => touches.length === 1 && move(touches[0]!, timeStamp);

  /** Keeps other views from following the drag, and the browser from taking it for scrolling. */
  function keepDrag(event: Event) {
    if (!trail.length) return;
    event.stopPropagation();
    keepFromScrolling(event);
  }
  /** The mouse also selects text, which ends the drag. */
  const leaveToSelection = (event: Event) => getSelection()?.type === 'Range' && release(event);
  if (hasLists) {
    frame.addEventListener('touchstart', followTouch, { signal, passive: true });
    document.addEventListener('selectionchange', leaveToSelection, { signal });
  } else {
    for (const name of ['touchmove', 'mousemove']) frame.addEventListener(name, keepDrag, { signal, passive: false });
  }
  if (!horizontal) {
    frame.addEventListener('wheel', handleWheel, { signal, passive: true });
    // The frame gets no more events when the touched element is removed, so that element has a listener of its own.
    const keepTouchFromScrolling = (event: TouchEvent) => {
      if (isHandledInside(event)) return;
      event.target?.addEventListener('touchmove', keepFromScrolling, { signal, passive: false });
    };
    frame.addEventListener('touchstart', keepTouchFromScrolling, { signal, passive: false });
  }
  return () => cleanUp.abort();
}

/** Browsers ignore a tap shortly after a scrolling flick, as if it stopped a list. This prevents that, too. */
const keepFromScrolling = (event: Event) => event.cancelable && event.preventDefault();

/** Cancels presses in the frame: pressable views give up a touch when a surrounding view scrolls. */
const cancelPresses = (frame: HTMLElement) => frame.dispatchEvent(new Event('scroll'));
