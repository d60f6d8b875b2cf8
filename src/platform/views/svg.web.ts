// The browser draws these elements itself; the library's browser build would only add weight to the first screen.
export const Path = 'path';
export const Svg = 'svg';
