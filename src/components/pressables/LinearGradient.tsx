import { Gradient, type GradientProps } from '#/platform/views/Gradient';
import { withRoom } from '#/platform/views/withRoom';
import { themeMap } from '#/theme';

/** A colour gradient, by default from left to right. */
export function LinearGradient({
  start = { x: 0, y: 0 },
  end = { x: 1, y: 0 },
  colors = [themeMap.$Secondary, themeMap.$Primary],
  style,
  ...rest
}: Partial<GradientProps>) {
  return <Gradient start={start} end={end} colors={colors} style={withRoom(style)} {...rest} />;
}
