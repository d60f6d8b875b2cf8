import { type IconName, icons } from '#/assets/icons';
import { Path, Svg } from '#/platform/svg';

export interface IconProps {
  name: IconName;
  /** Width and height in points. */
  size?: number;
  color?: string;
}

/** Decoration only: the pressable or text beside it carries the name that screen readers tell. */
export function Icon({ name, size = 24, color = '#333333' }: IconProps) {
  const { line, fill } = icons[name];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      {line && <Path d={line} stroke={color} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" />}
      {fill && <Path d={fill} fill={color} fillRule="evenodd" />}
    </Svg>
  );
}
