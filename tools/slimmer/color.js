// The part of the package "color" that the navigators call in this app.
import processColor from 'react-native-web/dist/exports/processColor';

const colorOf = (red, green, blue, opacity) => ({
  alpha: (next) => (next === undefined ? opacity : colorOf(red, green, blue, next)),
  isLight: () => 0.299 * red + 0.587 * green + 0.114 * blue >= 128,
  toString: () => `rgba(${red}, ${green}, ${blue}, ${opacity})`,
});

export default function Color(text) {
  const [opacity, red, green, blue] = [24, 16, 8, 0].map((shift) => (processColor(text) >>> shift) & 255);
  return colorOf(red, green, blue, opacity / 255);
}
