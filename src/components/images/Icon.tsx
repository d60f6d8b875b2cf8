import type { IconDrawing } from '#/assets/drawing';
import { type IconName, icons } from '#/assets/icons';
import { Path, Svg } from '#/platform/views/svg';

export interface IconProps {
  /** Name of a shared icon, or a drawing that belongs to a family or feature. */
  name: IconName | IconDrawing;
  /** Width and height in points. */
  size?: number;
  color?: string;
  /** Draws a thin dark edge around the icon's areas, so that white ones are visible on any video. */
  hasEdge?: boolean;
}

const LINE_WIDTH = 1.8;
const EDGE_WIDTH = 1.5;
const EDGE_COLOR = 'rgba(0, 0, 0, 0.25)';

/** An icon that screen readers skip: the pressable around it or the text beside it has to carry the name. */
export function Icon({ name, size = 24, color = '#333333', hasEdge = false }: IconProps) {
  const { line, fill } = typeof name === 'string' ? icons[name] : name;
  // The edge of an outlined area lies around the outline.
  const edgeWidth = line ? LINE_WIDTH + EDGE_WIDTH : EDGE_WIDTH;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      {hasEdge && <Path d={fill} stroke={EDGE_COLOR} strokeWidth={edgeWidth} strokeLinejoin="round" />}
      {line && <Path d={line} stroke={color} strokeWidth={LINE_WIDTH} strokeLinecap="round" strokeLinejoin="round" />}
      {fill && <Path d={fill} fill={color} fillRule="evenodd" />}
    </Svg>
  );
}
