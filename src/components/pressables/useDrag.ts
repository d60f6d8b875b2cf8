import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { type Point, pointInView, pointOnScreen } from '#/platform/views/touch';

/** Where the finger is within the view, and how far it has come since it went down. */
export interface Drag extends Point {
  dx: number;
  dy: number;
}

interface DragOptions {
  /** It begins with a step to the side; taps and other swipes are left to what lies around. */
  isSideways?: boolean;
  /** A touch that stays within this distance is no drag. */
  minDistance?: number;
  onDown?: (point: Point) => void;
  /** Without it, a list around the view may take the touch over. */
  onMove?: (drag: Drag) => void;
  onRelease?: (drag: Drag, hasMoved: boolean) => void;
  /** The system or a list has taken the touch. */
  onCancel?: () => void;
}

/** Points; Android's own views take a touch over after a few more. */
const SIDEWAYS_STEP = 4;

/** Props for a view that follows a finger or a mouse. With `onMove`, give the view the style `keepsDrags` too. */
export function useDrag({ isSideways = false, minDistance = 0, onDown, onMove, onRelease, onCancel }: DragOptions) {
  const touch = useRef({ inView: { x: 0, y: 0 }, onScreen: { x: 0, y: 0 }, hasMoved: false });

  function follow(event: GestureResponderEvent): Drag {
    const { inView, onScreen } = touch.current;
    const now = pointOnScreen(event);
    const [dx, dy] = [now.x - onScreen.x, now.y - onScreen.y];
    if (Math.hypot(dx, dy) > minDistance) touch.current.hasMoved = true;
    return { x: inView.x + dx, y: inView.y + dy, dx, dy };
  }

  function begin(event: GestureResponderEvent) {
    touch.current = { inView: pointInView(event), onScreen: pointOnScreen(event), hasMoved: false };
  }

  return {
    onStartShouldSetResponder(event) {
      begin(event);
      return !isSideways;
    },
    onMoveShouldSetResponder(event) {
      const { dx, dy } = follow(event);
      return isSideways && Math.abs(dx) > Math.max(Math.abs(dy), SIDEWAYS_STEP);
    },
    onResponderTerminationRequest: () => !onMove,
    onResponderGrant(event) {
      if (!isSideways) begin(event);
      onDown?.(touch.current.inView);
      // True keeps Android's own scrolling views from taking the touch.
      return Boolean(onMove);
    },
    onResponderMove(event) {
      const drag = follow(event);
      if (touch.current.hasMoved) onMove?.(drag);
    },
    onResponderRelease(event) {
      const drag = follow(event);
      onRelease?.(drag, touch.current.hasMoved);
    },
    onResponderTerminate: () => onCancel?.(),
  } satisfies ViewProps;
}
