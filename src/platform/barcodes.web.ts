import type { LocalBarcodeRecognizer as Recognizer } from './barcodes';

/** Reads every kind of code, whatever kinds are asked for. */
export const LocalBarcodeRecognizer: typeof Recognizer = {
  async decode(base64) {
    const { BrowserMultiFormatReader } = await import('@zxing/browser');
    const code = await new BrowserMultiFormatReader().decodeFromImageUrl(`data:image/jpeg;base64,${base64}`);
    return code.getText();
  },
};
