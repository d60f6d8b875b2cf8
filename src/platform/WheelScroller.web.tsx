import { type MouseEvent, type PointerEvent, useLayoutEffect, useRef } from 'react';
import type { WheelScrollerProps } from './WheelScroller';

/** Turned by touch, mouse wheel, dragging with the mouse, a click on a row and the arrow keys. */
export function WheelScroller({
  index,
  rowHeight,
  visibleRows,
  accessibilityLabel,
  onRest,
  children,
}: WheelScrollerProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const drag = useRef<{ from: number; y: number; hasMoved: boolean }>(undefined);
  const margin = ((visibleRows - 1) / 2) * rowHeight;

  // Two wheels may come to rest one right after the other: the second has to know the first one's row.
  const newest = useRef(onRest);
  useLayoutEffect(() => {
    newest.current = onRest;
  });
  useLayoutEffect(() => {
    const wheel = scroller.current;
    if (wheel && Math.round(wheel.scrollTop / rowHeight) !== index) wheel.scrollTop = index * rowHeight;
  }, [index, rowHeight]);

  const turnTo = (row: number) => scroller.current?.scrollTo({ top: row * rowHeight, behavior: 'smooth' });

  function waitForRest() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const wheel = scroller.current;
      if (!wheel || drag.current) return;
      wheel.style.scrollSnapType = snap;
      newest.current(Math.round(wheel.scrollTop / rowHeight));
    }, 80);
  }

  function startDrag({ pointerType, clientY, currentTarget }: PointerEvent<HTMLDivElement>) {
    if (pointerType === 'mouse') drag.current = { from: currentTarget.scrollTop, y: clientY, hasMoved: false };
  }

  function moveDrag({ pointerId, clientY, currentTarget }: PointerEvent<HTMLDivElement>) {
    const start = drag.current;
    if (!start || Math.abs(clientY - start.y) < 4) return;
    start.hasMoved = true;
    currentTarget.setPointerCapture(pointerId);
    currentTarget.style.scrollSnapType = 'none';
    currentTarget.scrollTop = start.from + start.y - clientY;
  }

  function choose({ clientY, currentTarget }: MouseEvent<HTMLDivElement>) {
    const wasDragged = drag.current?.hasMoved;
    drag.current = undefined;
    const row = (currentTarget.scrollTop - margin + clientY - currentTarget.getBoundingClientRect().top) / rowHeight;
    turnTo(wasDragged ? Math.round(currentTarget.scrollTop / rowHeight) : Math.floor(row));
  }

  return (
    <div
      ref={scroller}
      role="listbox"
      aria-label={accessibilityLabel}
      tabIndex={0}
      onScroll={waitForRest}
      onPointerDown={startDrag}
      onPointerMove={moveDrag}
      onClick={choose}
      style={{ ...style, padding: `${margin}px 0`, scrollPadding: `${margin}px 0` }}
    >
      {children}
    </div>
  );
}

const snap = 'y mandatory';

const style = {
  flex: 1,
  display: 'grid',
  alignContent: 'start',
  boxSizing: 'border-box',
  overflowY: 'scroll',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: snap,
  userSelect: 'none',
  cursor: 'grab',
} as const;
