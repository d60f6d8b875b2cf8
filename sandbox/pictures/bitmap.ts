import sharp from 'sharp';

/** The quickest settings of the encoders: a picture is made while somebody waits for it. */
const SETTINGS = { webp: { quality: 88, effort: 0 }, jpeg: { quality: 86 } };

export type BitmapFormat = 'webp' | 'jpeg';

const made = new Map<string, Promise<Buffer>>();

/** A drawing as the real services send pictures. For each SVG a browser would build a document, which photos never cost. */
export function bitmapOf(svg: string, format: BitmapFormat) {
  const key = format + svg;
  const bitmap = made.get(key) ?? sharp(Buffer.from(svg)).toFormat(format, SETTINGS[format]).toBuffer();
  made.set(key, bitmap);
  return bitmap;
}
