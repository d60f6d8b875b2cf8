import { GestureHandlerRefContext } from '@react-navigation/stack';
import { type RefObject, use } from 'react';
import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector, type PanGestureHandler } from 'react-native-gesture-handler';

export interface Point {
  x: number;
  y: number;
}

/** The finger's position inside the view, and the distance from where the drag began. */
export interface Drag extends Point {
  dx: number;
  dy: number;
}

export interface DragAreaProps extends ViewProps {
  /** Follows horizontal drags only; taps and vertical swipes go to the surrounding views. */
  isSideways?: boolean;
  /** Called for a touch that does not move; without this handler such a touch is a drag. */
  onTap?: (point: Point) => void;
  /** Called when a touch begins, but with `isSideways` when its drag does: until then it may become a scroll. */
  onDown?: (point: Point) => void;
  /** Called during a drag; without this handler a surrounding list gets the drags. */
  onMove?: (drag: Drag) => void;
  /** Called after a drag, on phones also after taps and touches that a list has taken. Only a whole drag has a `drag`. */
  onEnd?: (drag?: Drag) => void;
}

/** Distance in points after which Android's scrolling views take over a touch; iPhones do so a little later. */
const SCROLLING_STEP = 8;

interface PanEvent extends Point {
  translationX: number;
  translationY: number;
}
const toDrag = ({ x, y, translationX, translationY }: PanEvent): Drag => ({ x, y, dx: translationX, dy: translationY });

/**
 * A view for dragging with a finger or mouse. On phones it uses native gestures, since scrolling views and the
 * swipe-back gesture do not yield to JavaScript responders. A view with an `opacity` near 0 gets no touches on phones.
 */
export function DragArea({ isSideways, onTap, onDown, onMove, onEnd, ...view }: DragAreaProps) {
  const swipeBack = use(GestureHandlerRefContext) as RefObject<PanGestureHandler> | null;
  const begin = (point: Point) => onDown?.(point);
  const pan = Gesture.Pan()
    .runOnJS(true)
    .enabled(!!onMove)
    .onUpdate((event) => onMove?.(toDrag(event)))
    .onFinalize((event, hasEnded) => onEnd?.(hasEnded ? toDrag(event) : undefined));
  const range: [number, number] = [-SCROLLING_STEP, SCROLLING_STEP];
  if (isSideways) pan.onStart(begin).activeOffsetX(range).failOffsetY(range);
  else pan.onBegin(begin).minDistance(onTap ? SCROLLING_STEP : 0);
  if (swipeBack) pan.blocksExternalGesture(swipeBack);

  return (
    <GestureDetector gesture={pan}>
      <View
        {...view}
        // A tap on a button inside goes to that button only.
        onStartShouldSetResponder={() => !isSideways}
        onResponderRelease={({ nativeEvent }) => onTap?.({ x: nativeEvent.locationX, y: nativeEvent.locationY })}
      />
    </GestureDetector>
  );
}
