import { useRef } from 'react';
import { type AccessibilityActionEvent, type GestureResponderEvent, View, type ViewStyle } from 'react-native';
import type { Drag, DragAreaProps, Point } from './DragArea';
import { blockClick } from './mouseDrags.web';
import { isTurned, keepsDrags, keepsSidewaysDrags, TAP_DISTANCE } from './touch.web';

/** Distance in px beyond which a touch can be a horizontal drag. */
const SIDEWAYS_STEP = 4;

/** The accessibility actions that keys trigger. */
const ACTIONS: Record<string, string> = {
  ArrowRight: 'increment',
  ArrowUp: 'increment',
  ArrowLeft: 'decrement',
  ArrowDown: 'decrement',
  Enter: 'activate',
  ' ': 'activate',
};

/** Converts a point of the window to the app's directions: in a turned app, x runs down the window and y to its left. */
const turn = (x: number, y: number): Point => (isTurned() ? { x: y, y: -x } : { x, y });

/** Browsers omit a coordinate at the window's very edge. */
const pointOnScreen = ({ nativeEvent: { pageX = 0, pageY = 0 } }: GestureResponderEvent) => turn(pageX, pageY);

function pointInView(event: GestureResponderEvent): Point {
  const { left, top, right } = (event.currentTarget as unknown as Element).getBoundingClientRect();
  const corner = turn(isTurned() ? right : left, top);
  const { x, y } = pointOnScreen(event);
  return { x: x - corner.x, y: y - corner.y };
}

export function DragArea({ isSideways = false, onTap, onDown, onMove, onEnd, style, ...view }: DragAreaProps) {
  const touch = useRef({ inView: { x: 0, y: 0 }, onScreen: { x: 0, y: 0 }, isDrag: false });

  function begin(event: GestureResponderEvent) {
    touch.current = { inView: pointInView(event), onScreen: pointOnScreen(event), isDrag: !onTap };
  }
  /** Returns how far the touch has moved. Once that is too far for a tap, it stays a drag. */
  function follow(event: GestureResponderEvent): Drag {
    const { inView, onScreen } = touch.current;
    const now = pointOnScreen(event);
    const dx = now.x - onScreen.x;
    const dy = now.y - onScreen.y;
    if (Math.hypot(dx, dy) > TAP_DISTANCE) touch.current.isDrag = true;
    return { x: inView.x + dx, y: inView.y + dy, dx, dy };
  }

  function pressKey(event: KeyboardEvent) {
    const action = view.accessibilityActions?.find(({ name }) => name === ACTIONS[event.key]);
    if (!action) return;
    event.preventDefault();
    view.onAccessibilityAction?.({ nativeEvent: { actionName: action.name } } as AccessibilityActionEvent);
  }

  return (
    <View
      {...view}
      {...(view.accessibilityActions && { tabIndex: 0, onKeyDown: pressKey })}
      // Asked at the start of every touch, also of one that becomes a sideways drag only later.
      onStartShouldSetResponder={(event) => {
        begin(event);
        return !isSideways;
      }}
      onMoveShouldSetResponder={(event) => {
        const { dx, dy } = follow(event);
        return isSideways && Math.abs(dx) > Math.max(Math.abs(dy), SIDEWAYS_STEP);
      }}
      onResponderTerminationRequest={() => !onMove}
      onResponderGrant={() => onDown?.(touch.current.inView)}
      onResponderMove={(event) => {
        const drag = follow(event);
        if (touch.current.isDrag) onMove?.(drag);
      }}
      onResponderRelease={(event) => {
        const drag = follow(event);
        if (touch.current.isDrag) return onEnd?.(drag);
        blockClick();
        onTap?.(drag);
      }}
      onResponderTerminate={() => onEnd?.()}
      style={[onMove && ((isSideways ? keepsSidewaysDrags : keepsDrags) as ViewStyle), style]}
    />
  );
}
