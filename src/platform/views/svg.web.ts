// The browser draws these elements itself; the kit's browser build would only add weight to the first screen.
export const Path = 'path';
export const Svg = 'svg';
