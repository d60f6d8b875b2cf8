import type { ComponentType } from 'react';
import type { PathProps, SvgProps } from 'react-native-svg';

// Browsers support these SVG elements natively; the library's web version would only enlarge the first bundle.
export const Path = 'path' as unknown as ComponentType<PathProps>;
export const Svg = 'svg' as unknown as ComponentType<SvgProps>;
