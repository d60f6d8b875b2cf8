import type { LocalBarcodeRecognizer as Recognizer } from './barcodes';

export const LocalBarcodeRecognizer: typeof Recognizer = {
  async decode(base64, { codeTypes }) {
    const { BarcodeFormat, BrowserMultiFormatReader } = await import('@zxing/browser');
    const formats = { ean13: BarcodeFormat.EAN_13, qr: BarcodeFormat.QR_CODE };
    const reader = new BrowserMultiFormatReader();
    reader.possibleFormats = codeTypes.map((type) => formats[type]);
    const code = await reader.decodeFromImageUrl(`data:image/jpeg;base64,${base64}`);
    return code.getText();
  },
};
