import { Gradient, type GradientProps } from '#/platform/views/Gradient';
import { themeMap } from '#/theme';

/** Runs from left to right by default. */
export function LinearGradient({
  start = { x: 0, y: 0 },
  end = { x: 1, y: 0 },
  colors = [themeMap.$Secondary, themeMap.$Primary],
  ...rest
}: Partial<GradientProps>) {
  return <Gradient start={start} end={end} colors={colors} {...rest} />;
}
