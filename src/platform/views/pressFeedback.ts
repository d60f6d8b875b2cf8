import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export type Feedback = 'bounce' | 'dim' | 'none';

/** Milliseconds in which a view takes the style of a pressed one, or its own again. */
export const PRESS_DURATION = 120;

/** Style of a pressed view, combined with the view's own transform and opacity. */
export function pressFeedback<Value>(
  feedback: Feedback,
  style: StyleProp<ViewStyle>,
  /** Returns the value to draw: phones animate towards `pressed`, browsers take it at once. */
  between: (atRest: number, pressed: number) => Value,
) {
  const { opacity = 1, transform = [] } = StyleSheet.flatten(style) ?? {};
  if (feedback === 'dim' && typeof opacity === 'number') return { opacity: between(opacity, opacity / 2) };
  if (feedback === 'bounce' && typeof transform !== 'string')
    return { transform: [...transform, { scale: between(1, 0.96) }] };
}
