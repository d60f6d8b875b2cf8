import { NavigationContext } from '@react-navigation/native';
import { createContext, type RefObject, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { navigationRef } from '#/navigation';
import type { TouchableProps } from '#/platform/views/Touchable';

/**
 * Which presses count. A press is ignored when it
 *
 * | rule                                                      | reason                                      |
 * | --------------------------------------------------------- | ------------------------------------------- |
 * | is followed by another one within `debounceTime`          | the last press of a burst stands for all    |
 * | comes while the promise of the last `onPress` is pending  | it would do the same work twice             |
 * | is the second tap of a double tap, on something new       | it was meant for what was there before      |
 * | waits while its button is disabled or its screen left     | an earlier press has been the answer        |
 * | begins on another screen                                  | in browsers, clicks come after the touch    |
 * | comes in the first moments of a `noEarlyPress` button     | nobody has read the button yet              |
 * | begins what another button has begun, with `useLocked`    | two buttons order, send or save one thing   |
 * | takes back what the first tap has done, with `useToggle`  | only the first tap was meant                |
 *
 * A button that changes from one action to another, as from "編輯" to "全選", needs a new `key` to count as new.
 */
interface PressOptions {
  onPress: TouchableProps['onPress'];
  /** Called a frame before `onPress`. */
  onAccepted: () => void;
  debounceTime: number;
  noEarlyPress: boolean;
  isBack: boolean;
  isDisabled: boolean;
}

/** The second tap of a double tap follows within this time, in ms, and this distance, in points. */
const DOUBLE_TAP_TIME = 800;
const DOUBLE_TAP_DISTANCE = 24;
/** Milliseconds after its screen or dialog has opened in which a `noEarlyPress` button ignores presses. */
const FIRST_MOMENTS = 400;

interface Pressable {
  isMounted: Readonly<RefObject<boolean>>;
  /** The number of the last tap before the pressable was mounted. */
  bornAfter: number;
  isBack: boolean;
}

interface Tap {
  number: number;
  /** Time of the tap. NaN for mouse clicks, which never count as the second tap of a double tap. */
  time: number;
  x: number;
  y: number;
  screen?: string;
  dialogsOpened: number;
  dialogsClosed: number;
  isAccidental?: boolean;
  /** The tap closed a dialog by its backdrop, so the next one may be meant for what the dialog covered. */
  isOnBackdrop?: boolean;
  pressed?: Pressable;
}

let dialogsOpened = 0;
let dialogsClosed = 0;
let latest: Tap = { number: 0, time: NaN, x: 0, y: 0, dialogsOpened, dialogsClosed };
/** The last tap before `latest` that was not accidental. */
let first = latest;
let lastTouch = -Infinity;

const frontScreen = () => (navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1)?.key : undefined);

/** Records a touch; has to be called for each one before the pressables handle it. */
export function watchTaps({ nativeEvent }: GestureResponderEvent) {
  const isMouse = (nativeEvent as { type?: string }).type === 'mousedown';
  // A slow phone delivers touches late, so the event's own timestamp counts.
  const { pageX: x, pageY: y, timestamp } = nativeEvent;
  lastTouch = performance.now();
  if (!latest.isAccidental) first = latest;
  const time = isMouse ? NaN : timestamp;
  latest = { number: latest.number + 1, time, x, y, screen: frontScreen(), dialogsOpened, dialogsClosed };
  isAccidentalTap();
}

/**
 * Whether another screen has come to the front since the latest touch began. Browsers send the click only after the
 * touch, so when a gesture has closed a screen, its click meets the screen below.
 */
const hasScreenChanged = () => performance.now() - lastTouch < DOUBLE_TAP_TIME && latest.screen !== frontScreen();

const isSecondTap = () =>
  // Screen readers press without a touch.
  performance.now() - lastTouch < DOUBLE_TAP_TIME &&
  latest.time - first.time < DOUBLE_TAP_TIME &&
  Math.hypot(latest.x - first.x, latest.y - first.y) < DOUBLE_TAP_DISTANCE;

/** Whether the latest tap is the second of a double tap, and meets something that the first one did not. */
export function isAccidentalTap(pressable?: Pressable) {
  const { screen, pressed, isOnBackdrop } = first;
  const mayGoBackAgain = pressed?.isBack && (!pressable || pressable.isBack);
  latest.isAccidental ||=
    isSecondTap() &&
    (first.dialogsOpened !== dialogsOpened ||
      (!isOnBackdrop &&
        !mayGoBackAgain &&
        (screen !== frontScreen() ||
          first.dialogsClosed !== dialogsClosed ||
          // The row pressed first has gone, or this one was mounted only after that press.
          (!!pressed && (!pressed.isMounted.current || (!!pressable && pressable.bornAfter >= first.number))))));
  return latest.isAccidental;
}

/** Called by backdrops. The next tap is then accepted however soon it comes, unless a dialog has opened. */
export const noteBackdropTap = () => void (latest.isOnBackdrop = true);

/** Applies the press rules to the bottom tabs, whose buttons belong to the navigation library. */
export const tabListeners = {
  tabPress(event: { preventDefault(): void }) {
    if (isAccidentalTap()) event.preventDefault();
  },
};

const closingListeners = new Set<() => void>();

/** Every dialog calls this when it has opened, and the returned function when it begins to close. */
export function noteDialog() {
  dialogsOpened += 1;
  return () => {
    dialogsClosed += 1;
    closingListeners.forEach((listener) => listener());
  };
}

/** Whether the dialog around a pressable is open; false as soon as it begins to close. */
export const OpenDialogContext = createContext<Readonly<RefObject<boolean>>>({ current: true });

/** Returns a function that tells whether the caller's screen has focus and its dialog is open. */
function useInFront() {
  const navigation = useContext(NavigationContext);
  const isDialogOpen = useContext(OpenDialogContext);
  return () => isDialogOpen.current && (navigation?.isFocused() ?? true);
}

/** Whether the component was mounted, its screen got focus or a dialog above it closed only a moment ago. */
function useFirstMoments(isWanted: boolean) {
  const navigation = useContext(NavigationContext);
  const [isNew, setNew] = useState(isWanted);

  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout>;
    function begin() {
      clearTimeout(timer);
      setNew(true);
      timer = setTimeout(() => setNew(false), Math.max(FIRST_MOMENTS, lastTouch + DOUBLE_TAP_TIME - performance.now()));
    }
    begin();
    closingListeners.add(begin);
    const unsubscribe = navigation?.addListener('focus', begin);
    return () => {
      clearTimeout(timer);
      closingListeners.delete(begin);
      unsubscribe?.();
    };
  }, [isWanted, navigation]);

  return isWanted && isNew;
}

/**
 * Debounces a handler: only the last of several quick events counts, and it calls the newest handler after `wait` ms.
 */
export function useDebounced<Event>(handler: (event: Event) => void, wait: number) {
  const newest = useRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (event: Event) => {
    if (wait === 0) return newest.current(event);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(event), wait);
  };
}

const isPromise = (value: unknown): value is Promise<unknown> => value instanceof Object && 'finally' in value;

/** The handler of a pressable's touches, and whether it may be pressed yet. */
export function usePressRules({ onPress, onAccepted, debounceTime, noEarlyPress, isBack, isDisabled }: PressOptions) {
  const isTooEarly = useFirstMoments(noEarlyPress);
  const isInFront = useInFront();
  const isPending = useRef(false);
  const [bornAfter] = useState(() => latest.number);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  function run(event: GestureResponderEvent) {
    const work: unknown = onPress?.(event);
    if (!isPromise(work)) return;
    isPending.current = true;
    void work.finally(() => (isPending.current = false));
  }

  const accept = useDebounced(({ event, wasInFront }: { event: GestureResponderEvent; wasInFront: boolean }) => {
    if (isDisabled) return;
    onAccepted();
    requestAnimationFrame(() => {
      if (!isPending.current && (!wasInFront || isInFront())) run(event);
    });
  }, debounceTime);

  function press(event: GestureResponderEvent) {
    const self = { isMounted, bornAfter, isBack };
    if (isPending.current || hasScreenChanged() || isAccidentalTap(self)) return;
    latest.pressed = self;
    accept({ event, wasInFront: isInFront() });
  }
  return { isTooEarly, press };
}

/**
 * Makes several buttons, keys or messages share one lock: while the work of one of them is pending, all of them are
 * ignored.
 */
export function useLocked<Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) {
  const isLocked = useRef(false);
  return async (...args: Args) => {
    if (isLocked.current) return;
    isLocked.current = true;
    await work(...args).finally(() => (isLocked.current = false));
  };
}

/** Returns the handler of a button that turns something on and off. */
export function useToggle<Result>(isOn: boolean, change: (isOn: boolean) => Result) {
  const last = useRef({ isOn, tap: 0 });
  return () => {
    if (isOn === last.current.isOn && first.number === last.current.tap && isSecondTap()) return;
    last.current = { isOn: !isOn, tap: latest.number };
    return change(!isOn);
  };
}
