import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  type RefObject,
  useContext,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import type { GestureResponderEvent } from 'react-native';
import { sharePending } from '#/loading';
import { observable } from '#/platform/observable';
import type { TouchableProps } from '#/platform/views/Touchable';

/** Milliseconds and points within which two taps are a double tap. */
export const DOUBLE_TAP_TIME = 500;
const DOUBLE_TAP_DISTANCE = 24;

interface Touch {
  /** Absent for mice, keys and screen readers, which do not double-tap by accident. */
  place?: { x: number; y: number };
  time: number;
}

interface Press extends Touch {
  /** Identifies the pressed button. A press of a backdrop has a new object, which equals no other. */
  button: unknown;
  isBack?: boolean;
  /** Set once a second touch at the same place has followed. `time` is then that of the second one. */
  isProlonged?: boolean;
}

/** The last press that had an effect. Each tap first reaches `noteTouch`, which may prolong it, then `countPress`. */
let lastCounted: Press | undefined;

function readTouch({ nativeEvent, timeStamp }: GestureResponderEvent): Touch {
  // In browsers, a key's event comes without a `nativeEvent`.
  const {
    pageX,
    pageY,
    timestamp,
    pointerType = 'touch',
  } = (nativeEvent ?? {}) as Partial<typeof nativeEvent & PointerEvent>;
  const isTouch = pointerType === 'touch' && pageX !== undefined && pageY !== undefined;
  // The time of the touch itself: a busy phone delivers it late.
  return { place: isTouch ? { x: pageX, y: pageY } : undefined, time: timestamp ?? timeStamp };
}

function isDoubleTap(first: Touch | undefined, second: Touch | undefined) {
  if (!first?.place || !second?.place) return false;
  const distance = Math.hypot(second.place.x - first.place.x, second.place.y - first.place.y);
  return second.time - first.time <= DOUBLE_TAP_TIME && distance < DOUBLE_TAP_DISTANCE;
}

/**
 * Remembers a press if it has an effect, and returns whether it has. The second tap of a double tap has one only on the
 * same button, or when both are back buttons. A different button there has only appeared because of the first tap.
 */
function countPress(press: Press) {
  const isSameButton = press.button === lastCounted?.button;
  const goesBackAgain = press.isBack && lastCounted?.isBack;
  const isCounted = isSameButton || goesBackAgain || !isDoubleTap(lastCounted, press);
  if (isCounted) lastCounted = press;
  return isCounted;
}

/**
 * Notes every touch of the app, whether or not it hits a button, and leaves it to the views below. Hasty people tap
 * three times, so the second touch prolongs the double tap. Later ones do not, or whoever deletes a list by tapping on
 * the same place would only delete one entry.
 */
export function noteTouch(event: GestureResponderEvent) {
  const touch = readTouch(event);
  if (lastCounted && !lastCounted.isProlonged && isDoubleTap(lastCounted, touch))
    lastCounted = { ...lastCounted, time: touch.time, isProlonged: true };
  return false;
}

/** Whether a press of a backdrop has an effect. The second tap of a double tap has none: it may hit the next dialog. */
export const countsOnBackdrop = (event: GestureResponderEvent) => countPress({ ...readTouch(event), button: {} });

/** Whether the dialog around a pressable is open; false as soon as it begins to close. */
export const OpenDialogContext = createContext<Readonly<RefObject<boolean>>>({ current: true });

/** Whether the `TabPager` page around a pressable takes presses; see its `canSwipe`. */
export const TakesPresses = createContext(true);

/** Like `useEffectEvent`, whose functions may only be called from effects: calls the handler of the latest render. */
function useNewest<Event>(handler: (event: Event) => void) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (event: Event) => newest.current(event);
}

/** Debounces a handler: the last of several quick events calls the newest handler after `wait` ms. */
export function useDebounced<Event>(handler: (event: Event) => void, wait: number) {
  const callNewest = useNewest(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (event: Event) => {
    if (wait === 0) return callNewest(event);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => callNewest(event), wait);
  };
}

/** Counts the presses whose handler has been called. */
const handledPresses = observable(0);

/**
 * Makes React render the state changes of a press before the next press is handled: a busy phone delivers several
 * together. React renders a change of an external store synchronously, and all pending state changes with it.
 */
export function PressRendering() {
  useSyncExternalStore(handledPresses.subscribe, handledPresses.get);
  return null;
}

interface AcceptedPress {
  event: GestureResponderEvent;
  /** Whether the button's screen was in front and its dialog open. An earlier press may have ended that. */
  wasInFront: boolean;
  /** The value of `handledPresses` when the button was pressed. */
  handledBefore: number;
}

const isPromise = (value: unknown): value is Promise<unknown> => value instanceof Object && 'finally' in value;

interface PressOptions {
  onPress: TouchableProps['onPress'];
  /** Called a frame before `onPress`. */
  onAccepted: () => void;
  debounceTime: number;
  isBack: boolean;
  isDisabled: boolean;
}

/**
 * Returns a button's press handler. It calls `onPress` unless the press is refused at one of three moments:
 * - at once, if `countPress` does not count it or earlier work is pending;
 * - after the debounce, if a newer press has replaced it or the button is disabled by then;
 * - a frame later, if an earlier press has meanwhile disabled, removed or covered the button, or begun its work.
 */
export function usePressRules({ onPress, onAccepted, debounceTime, isBack, isDisabled }: PressOptions) {
  const navigation = useContext(NavigationContext);
  const isDialogOpen = useContext(OpenDialogContext);
  const isInFront = () => isDialogOpen.current && (navigation?.isFocused() ?? true);
  const takesPresses = useContext(TakesPresses);
  const button = useId();
  const isPending = useRef(false);
  const isUnmounted = useRef(false);
  useLayoutEffect(() => {
    // Also runs when `Activity` shows the button again.
    isUnmounted.current = false;
    return () => void (isUnmounted.current = true);
  }, []);

  const run = useNewest(({ event, wasInFront, handledBefore }: AcceptedPress) => {
    if (isDisabled || !takesPresses || isPending.current || (wasInFront && !isInFront())) return;
    // If another press was handled meanwhile, an unmounted button's handler has an outdated state. Otherwise something
    // else has unmounted the button, such as new data, and the press counts.
    if (isUnmounted.current && handledBefore < handledPresses.get()) return;
    const work: unknown = onPress?.(event);
    handledPresses.set(handledPresses.get() + 1);
    if (!isPromise(work)) return;
    isPending.current = true;
    void work.finally(() => (isPending.current = false));
  });

  const accept = useDebounced((press: AcceptedPress) => {
    if (isDisabled) return;
    onAccepted();
    requestAnimationFrame(() => run(press));
  }, debounceTime);

  return (event: GestureResponderEvent) => {
    if (countPress({ ...readTouch(event), button, isBack }) && !isPending.current)
      accept({ event, wasInFront: isInFront(), handledBefore: handledPresses.get() });
  };
}

/** Lets several buttons, keys or messages share an async function, which is not called again while it is pending. */
export function useLocked<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  const [share] = useState(sharePending<Result>);
  return (...args: Args) => share('work', () => work(...args));
}

/** Returns the handler of a button that turns something on and off; a double tap changes it once. */
export function useToggle<Result>(isOn: boolean, change: (isOn: boolean) => Result) {
  const lastChange = useRef<{ press: Touch | undefined; isOn: boolean }>(undefined);
  return () => {
    const last = lastChange.current;
    // Without a new touch, this is no second tap: code, not a press, has called the handler.
    const isSecondTap = last && last.press !== lastCounted && isDoubleTap(last.press, lastCounted);
    // If the change of the first tap has failed and been undone, the second tap makes it again.
    if (isSecondTap && isOn === last.isOn) return;
    lastChange.current = { press: lastCounted, isOn: !isOn };
    return change(!isOn);
  };
}
