// Browsers support these SVG elements natively; the library's web version would only enlarge the first bundle.
export const Path = 'path';
export const Svg = 'svg';
