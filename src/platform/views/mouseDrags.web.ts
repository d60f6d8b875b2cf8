// Browsers scroll rows by touch and wheel only, and end a drag of the mouse with a click. This file changes both.

import { rowAround, TAP_DISTANCE } from './touch.web';

let press: PointerEvent | undefined;
/** Whether the next click is ignored. A press resets this; the first move that is no tap sets it, and begins a drag. */
let isClickBlocked = false;
/** The horizontal row that the mouse drags. */
let row: HTMLElement | undefined;

function begin(event: PointerEvent) {
  press = event.pointerType === 'mouse' && event.button === 0 ? event : undefined;
  isClickBlocked = false;
}

/** Blocks the click of a tap that is already handled: it would press a button that the tap has just shown. */
export function blockClick() {
  isClickBlocked = true;
}

function move({ clientX, clientY, movementX }: PointerEvent) {
  if (!press) return;
  const x = Math.abs(clientX - press.clientX);
  const y = Math.abs(clientY - press.clientY);
  if (!isClickBlocked && Math.hypot(x, y) >= TAP_DISTANCE) {
    isClickBlocked = true;
    row = x > y ? rowAround(press.target) : undefined;
    // Snapping is disabled during the drag; at its end, a row of pages snaps to the nearest page.
    if (row) row.style.scrollSnapType = 'none';
  }
  row?.scrollBy(-movementX, 0);
}

function end() {
  if (row) row.style.scrollSnapType = '';
  row = undefined;
  press = undefined;
}

const LISTENERS: Partial<{ [Name in keyof WindowEventMap]: (event: WindowEventMap[Name]) => void }> = {
  pointerdown: begin,
  pointermove: move,
  pointerup: end,
  pointercancel: end,
  // The browser's own dragging of pictures and links would end this one.
  dragstart: (event) => event.preventDefault(),
  // Keys and screen readers send clicks without a count.
  click: (event) => isClickBlocked && event.detail > 0 && event.stopPropagation(),
};

export function watchMouseDrags() {
  for (const [name, listener] of Object.entries(LISTENERS)) {
    addEventListener(name, listener as EventListener, { capture: true });
  }
}
