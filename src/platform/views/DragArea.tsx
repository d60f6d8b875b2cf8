import { GestureHandlerRefContext } from '@react-navigation/stack';
import { type RefObject, use } from 'react';
import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector, type PanGestureHandler } from 'react-native-gesture-handler';

export interface Point {
  x: number;
  y: number;
}

/** Where the finger is within the view, and how far it has come. */
export interface Drag extends Point {
  dx: number;
  dy: number;
}

export interface DragAreaProps extends ViewProps {
  /** Follows sideways drags alone; taps and other swipes are left to what lies around. */
  isSideways?: boolean;
  /** With it, a touch that stays in its place is a tap and no drag. */
  onTap?: (point: Point) => void;
  onDown?: (point: Point) => void;
  /** Without it, a list around the view takes the drags. */
  onMove?: (drag: Drag) => void;
  /** Called after each touch; without a drag if there was none, or if the system has taken the touch away. */
  onEnd?: (drag?: Drag) => void;
}

/** Points. Android's scrolling views take a touch over beyond this distance, an iPhone's a little later. */
const SCROLLING_STEP = 8;

interface PanEvent extends Point {
  translationX: number;
  translationY: number;
}
const toDrag = ({ x, y, translationX, translationY }: PanEvent): Drag => ({ x, y, dx: translationX, dy: translationY });

/**
 * A view that follows a finger or a mouse. On phones its drags are native gestures, as scrolling views and the swipe
 * back do not yield to JavaScript's responders inside them. With an `opacity` near 0, phones would give it no touches.
 */
export function DragArea({ isSideways, onTap, onDown, onMove, onEnd, ...view }: DragAreaProps) {
  const swipeBack = use(GestureHandlerRefContext) as RefObject<PanGestureHandler> | null;
  const pan = Gesture.Pan()
    .runOnJS(true)
    .enabled(!!onMove)
    .onBegin(({ x, y }) => isSideways || onDown?.({ x, y }))
    .onStart(({ x, y }) => isSideways && onDown?.({ x, y }))
    .onUpdate((event) => onMove?.(toDrag(event)))
    .onFinalize((event, hasEnded) => onEnd?.(hasEnded ? toDrag(event) : undefined));
  if (isSideways) pan.activeOffsetX([-SCROLLING_STEP, SCROLLING_STEP]).failOffsetY([-SCROLLING_STEP, SCROLLING_STEP]);
  else pan.minDistance(onTap ? SCROLLING_STEP : 0);
  if (swipeBack) pan.blocksExternalGesture(swipeBack);

  return (
    <GestureDetector gesture={pan}>
      <View
        {...view}
        onStartShouldSetResponder={() => !isSideways}
        onResponderRelease={({ nativeEvent }) => onTap?.({ x: nativeEvent.locationX, y: nativeEvent.locationY })}
      />
    </GestureDetector>
  );
}
