import type { LocalBarcodeRecognizer as Recognizer } from './barcodes';

/** Larger pictures are scaled down to this many pixels, since the search blocks the page. Photos have 12 million. */
const MOST_PIXELS = 4_000_000;
/** The library misses one code in ten, but hardly ever at all of these scales. */
const SCALES = [1, 0.75, 0.5];

export const LocalBarcodeRecognizer: typeof Recognizer = {
  async decode(base64, { codeTypes }) {
    const { BarcodeFormat, BrowserMultiFormatReader } = await import('@zxing/browser');
    const { DecodeHintType } = await import('@zxing/library');
    const formats = { ean13: BarcodeFormat.EAN_13, qr: BarcodeFormat.QR_CODE };
    // By default, small codes in screenshots are missed.
    const reader = new BrowserMultiFormatReader(new Map([[DecodeHintType.TRY_HARDER, true]]));
    reader.possibleFormats = codeTypes.map((type) => formats[type]);
    const picture = new Image();
    picture.src = `data:image/jpeg;base64,${base64}`;
    await picture.decode();
    const reduction = Math.min(1, Math.sqrt(MOST_PIXELS / (picture.width * picture.height)));
    let failure: unknown;
    for (const scale of SCALES) {
      const canvas = document.createElement('canvas');
      canvas.width = picture.width * reduction * scale;
      canvas.height = picture.height * reduction * scale;
      canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
      try {
        return reader.decodeFromCanvas(canvas).getText();
      } catch (error) {
        failure = error;
      }
    }
    throw failure;
  },
};
