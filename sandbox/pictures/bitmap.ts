import sharp from 'sharp';

/** The quickest setting of the encoder: a picture is made while somebody waits for it. */
const WEBP = { quality: 88, effort: 0 };

const made = new Map<string, Promise<Buffer>>();

/** A drawing as the real services send pictures. For each SVG a browser would build a document, which photos never cost. */
export function bitmapOf(svg: string) {
  const bitmap = made.get(svg) ?? sharp(Buffer.from(svg)).webp(WEBP).toBuffer();
  made.set(svg, bitmap);
  return bitmap;
}
