export const FONT = `font-family="'Noto Sans CJK TC','PingFang TC',sans-serif"`;

/** What users may have written, inside a drawing. */
export const text = (value: string) => value.replace(/&/g, '&amp;').replace(/</g, '&lt;');
