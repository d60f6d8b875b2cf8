import type { GestureResponderEvent, ViewStyle } from 'react-native';

export interface Point {
  x: number;
  y: number;
}

/** The position of a touch in the view that handles it. The view's children must not take touches. */
export const pointInView = ({ nativeEvent }: GestureResponderEvent): Point => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});

/** Only for the distance between two touches. */
export const pointOnScreen = ({ nativeEvent }: GestureResponderEvent): Point => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
});

/** For views with drags of their own: nothing around them scrolls. */
export const keepsDrags: ViewStyle = {};

/** The same for sideways drags alone. */
export const keepsSidewaysDrags: ViewStyle = {};
