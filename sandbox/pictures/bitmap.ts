import sharp from 'sharp';

/** Fast encoding rather than small files, because pictures are drawn during the request. */
const SETTINGS = { webp: { quality: 88, effort: 0 }, jpeg: { quality: 86 } };

export type BitmapFormat = 'webp' | 'jpeg';

const made = new Map<string, Promise<Buffer>>();

/** Converts an SVG drawing to a bitmap, as the real services send them. Many SVGs would slow the browser down. */
export function bitmapOf(svg: string, format: BitmapFormat) {
  const key = format + svg;
  const bitmap = made.get(key) ?? sharp(Buffer.from(svg)).toFormat(format, SETTINGS[format]).toBuffer();
  made.set(key, bitmap);
  return bitmap;
}
