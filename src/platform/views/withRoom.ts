import { PixelRatio, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** Makes a fixed height the minimum height while the system's text is enlarged, or the text inside would be cut off. */
export function withRoom(style: StyleProp<ViewStyle>) {
  if (PixelRatio.getFontScale() <= 1) return style;
  const { height, ...rest } = StyleSheet.flatten(style) ?? {};
  return typeof height === 'number' ? { ...rest, minHeight: height } : style;
}
