import { type MouseEvent, type PointerEvent, useLayoutEffect, useRef } from 'react';
import type { WheelScrollerProps } from './WheelScroller';

/** Milliseconds without a `scroll` event after which the wheel has stopped, in browsers without `scrollend`. */
const REST_DELAY = 150;
/** Distance in px below which a press is a click. */
const CLICK_DISTANCE = 4;

const hasScrollEnd = 'onscrollend' in window;

/** Reacts to touch, the mouse wheel, dragging with the mouse, a click on a row and the arrow keys. */
export function WheelScroller(props: WheelScrollerProps) {
  const { index, rowHeight, visibleRows, accessibilityLabel, onRest, children } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const isLaidOut = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The last press. It stays after its end, as the click that follows asks whether it has moved. */
  const press = useRef<{ scrollTop: number; clientY: number; isMouseDown: boolean; hasMoved: boolean }>(undefined);
  const margin = ((visibleRows - 1) / 2) * rowHeight;

  useLayoutEffect(() => {
    scroller.current?.scrollTo({ top: index * rowHeight, behavior: isLaidOut.current ? 'smooth' : 'instant' });
    isLaidOut.current = true;
  }, [index, rowHeight]);

  function rest() {
    const wheel = scroller.current;
    if (!wheel || press.current?.isMouseDown) return;
    wheel.style.scrollSnapType = SNAP;
    onRest(Math.round(wheel.scrollTop / rowHeight));
  }

  function waitForRest() {
    clearTimeout(timer.current);
    timer.current = setTimeout(rest, REST_DELAY);
  }

  /** Selects the row at once, while the wheel is still moving. */
  function turnTo(wheel: HTMLDivElement, row: number) {
    const lastRow = Math.round((wheel.scrollHeight - wheel.clientHeight) / rowHeight);
    const target = Math.min(Math.max(row, 0), lastRow);
    const top = target * rowHeight;
    // A wheel that is already there does not scroll, so `rest` would not turn snapping on again.
    if (Math.abs(wheel.scrollTop - top) < 1) wheel.style.scrollSnapType = SNAP;
    else wheel.scrollTo({ top, behavior: 'smooth' });
    onRest(target);
  }

  function startDrag({ pointerType, clientY, currentTarget }: PointerEvent<HTMLDivElement>) {
    const isMouseDown = pointerType === 'mouse';
    press.current = { scrollTop: currentTarget.scrollTop, clientY, isMouseDown, hasMoved: false };
  }

  function moveDrag({ pointerId, clientY, currentTarget }: PointerEvent<HTMLDivElement>) {
    const start = press.current;
    if (!start?.isMouseDown || Math.abs(clientY - start.clientY) < CLICK_DISTANCE) return;
    start.hasMoved = true;
    currentTarget.setPointerCapture(pointerId);
    currentTarget.style.scrollSnapType = 'none';
    currentTarget.scrollTop = start.scrollTop + start.clientY - clientY;
  }

  function endDrag({ currentTarget }: PointerEvent<HTMLDivElement>) {
    if (!press.current) return;
    press.current.isMouseDown = false;
    if (press.current.hasMoved) turnTo(currentTarget, Math.round(currentTarget.scrollTop / rowHeight));
  }

  function chooseRow({ clientY, currentTarget }: MouseEvent<HTMLDivElement>) {
    // Browsers also send a click at the end of a drag.
    if (press.current?.hasMoved) return;
    const { top } = currentTarget.getBoundingClientRect();
    turnTo(currentTarget, Math.floor((currentTarget.scrollTop - margin + clientY - top) / rowHeight));
  }

  return (
    <div
      ref={scroller}
      role="listbox"
      aria-label={accessibilityLabel}
      // With the focus, the browser scrolls the wheel by the arrow keys.
      tabIndex={0}
      onScroll={hasScrollEnd ? undefined : waitForRest}
      onScrollEnd={rest}
      onPointerDown={startDrag}
      onPointerMove={moveDrag}
      onPointerUp={endDrag}
      onPointerCancel={endDrag}
      onClick={chooseRow}
      style={{ ...style, padding: `${margin}px 0`, scrollPadding: `${margin}px 0` }}
    >
      {children}
    </div>
  );
}

const SNAP = 'y mandatory';

const style = {
  flex: 1,
  display: 'grid',
  alignContent: 'start',
  boxSizing: 'border-box',
  overflowY: 'scroll',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: SNAP,
  userSelect: 'none',
  cursor: 'grab',
} as const;
