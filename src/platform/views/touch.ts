import type { GestureResponderEvent, ViewStyle } from 'react-native';

export interface Point {
  x: number;
  y: number;
}

/** Where a touch began within the view that answers it, whose children must let touches through. */
export const pointInView = ({ nativeEvent }: GestureResponderEvent): Point => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});

/** Good for the way between two touches only. */
export const pointOnScreen = ({ nativeEvent }: GestureResponderEvent): Point => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
});

/** The style of a view whose drags scroll nothing around it. */
export const keepsDrags: ViewStyle = {};

/** The same for sideways drags alone. */
export const keepsSidewaysDrags: ViewStyle = {};
