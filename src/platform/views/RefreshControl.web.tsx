import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps } from 'react-native';
import { resisted } from './swipes';

/** Height in px that the spinner takes while it is shown. */
const RESTING_DISTANCE = 56;
/** Distance in px by which the rows must have moved for a refresh. */
const REFRESHING_DISTANCE = 64;
const SLIDE = 'transform 250ms ease-out';

/** Pull-to-refresh for browsers; the scroll view is passed as the child. */
export function RefreshControl({ refreshing, onRefresh, tintColor, children }: RefreshControlProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [isPulled, setIsPulled] = useState(false);

  const moveToRest = useEffectEvent(() => moveRows(frame.current, refreshing ? RESTING_DISTANCE : 0, SLIDE));
  const canPull = useEffectEvent(() => !refreshing);
  const onRelease = useEffectEvent((distance: number) => {
    setIsPulled(false);
    if (distance >= REFRESHING_DISTANCE) onRefresh?.();
    // A frame later, as the screen may set `refreshing`. If it does not, the effect below does not move the rows.
    requestAnimationFrame(() => moveToRest());
  });

  useEffect(() => moveToRest(), [refreshing]);
  useEffect(() => {
    const node = frame.current!;
    return watchPull(node, {
      canPull,
      onPull: (distance) => {
        setIsPulled(distance > 0);
        moveRows(node, distance);
      },
      onRelease,
    });
  }, []);

  return (
    <div ref={frame} style={{ display: 'contents' }}>
      <div style={{ position: 'relative', height: 0 }}>
        <div style={spinnerPlace}>
          {(refreshing || isPulled) && (
            <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
          )}
        </div>
      </div>
      {children}
    </div>
  );
}

const spinnerPlace = {
  position: 'absolute',
  left: 0,
  right: 0,
  height: RESTING_DISTANCE,
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'center',
} as const;

/** The scroll view's element, which stands below the spinner. Its only child holds the rows. */
const scrollerOf = (frame: HTMLElement) => frame.lastElementChild as HTMLElement;

function moveRows(frame: HTMLElement | null, distance: number, transition = '') {
  const rows = frame && (scrollerOf(frame).firstElementChild as HTMLElement | null);
  if (!rows) return;
  rows.style.transition = transition;
  rows.style.transform = distance ? `translateY(${distance}px)` : '';
}

interface Pull {
  canPull: () => boolean;
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
}

function watchPull(frame: HTMLElement, { canPull, onPull, onRelease }: Pull) {
  const scroller = scrollerOf(frame);
  const cleanUp = new AbortController();
  const { signal } = cleanUp;
  /** Unset by a scroll, a sideways move or a second finger. Rows that were pulled then stay until a finger lifts. */
  let start: Touch | undefined;
  let distance = 0;

  function begin({ touches, target }: TouchEvent) {
    const isFree = touches.length === 1 && scroller.scrollTop <= 0 && canPull();
    start = isFree ? touches[0] : undefined;
    // A touch ends on the element where it began, even if that has left the page, as loading indicators do.
    for (const name of ['touchend', 'touchcancel']) target?.addEventListener(name, end, { signal });
  }
  function move(event: TouchEvent) {
    const touch = event.touches[0];
    if (!start || !touch) return;
    const down = touch.clientY - start.clientY;
    const isPull = distance > 0 || down > Math.abs(touch.clientX - start.clientX);
    // A move that cannot be cancelled is already scrolling the list.
    if (!isPull || !event.cancelable) return void (start = undefined);
    // Prevents the browser's own scrolling and pull-to-refresh.
    event.preventDefault();
    distance = resisted(Math.max(down, 0));
    onPull(distance);
  }
  function end() {
    if (distance > 0) onRelease(distance);
    start = undefined;
    distance = 0;
  }

  frame.addEventListener('touchstart', begin, { signal, passive: true });
  // A touch listener that may prevent scrolling slows it down, so it is active only while the list is at its top. It
  // belongs to the scroller: the frame has no box, and Chrome ignores `preventDefault` there.
  // Adding it again at each scroll event changes nothing.
  const listenAtTop = () => {
    if (scroller.scrollTop > 0) scroller.removeEventListener('touchmove', move);
    else scroller.addEventListener('touchmove', move, { signal, passive: false });
  };
  listenAtTop();
  scroller.addEventListener('scroll', listenAtTop, { signal });
  return () => cleanUp.abort();
}
