import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { themeMap } from './colors';
import { scalePx } from './sizes';

type Token = keyof typeof themeMap;
/** A style for views, texts and pictures alike. */
type AnyStyle = ViewStyle & TextStyle & ImageStyle;
type DesignStyle = { [Key in keyof AnyStyle]: AnyStyle[Key] | Token };

const isToken = (value: unknown): value is Token => typeof value === 'string' && Object.hasOwn(themeMap, value);

const UNSCALED = ['flex', 'opacity'];

function scaleValue(value: unknown): unknown {
  const plain = isToken(value) ? themeMap[value] : value;
  if (typeof plain === 'number') return scalePx(plain);
  return plain && typeof plain === 'object' && !Array.isArray(plain) ? scaleObject(plain) : plain;
}

const scaleObject = (style: object) =>
  Object.fromEntries(
    Object.entries(style).map(([key, value]) => [key, UNSCALED.includes(key) ? value : scaleValue(value)]),
  );

/**
 * Creates a style sheet from design px and theme tokens. Scales every number above 1, also `zIndex`, but not `flex`,
 * `opacity` and what stands in lists, such as `transform`. Negative numbers stay: write `-scalePx(20)`.
 */
export const scaleStyle = <Name extends string>(sheet: Record<Name, DesignStyle>) =>
  StyleSheet.create(scaleObject(sheet) as Record<Name, AnyStyle>);

const shadowColor = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

/** A shadow of which only the opacity can be chosen. */
export const setShadow = ({ opacity } = { opacity: 0.3 }) => ({
  elevation: 2,
  shadowColor: shadowColor(opacity),
  shadowOffset: { width: 1, height: 2 },
  shadowOpacity: 0.5,
  shadowRadius: 3,
});

/** A lighter shadow. Options replace the defaults as a whole, so they need all five values. */
export const shadow = (
  { opacity, ...rest } = {
    opacity: 0.1,
    elevation: 2,
    shadowRadius: 3,
    shadowOpacity: 0.35,
    shadowOffset: { width: 1, height: 2 },
  },
) => ({ ...rest, shadowColor: shadowColor(opacity) });
