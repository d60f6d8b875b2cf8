export const FONT = `font-family="'Noto Sans CJK TC','PingFang TC',sans-serif"`;

/** Escapes user-entered text for an SVG. */
export const text = (value: string) => value.replace(/&/g, '&amp;').replace(/</g, '&lt;');
