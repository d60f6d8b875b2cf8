import { Camera } from 'expo-camera';
import { File, Paths } from 'expo-file-system';

export const LocalBarcodeRecognizer = {
  /** Reads the QR code in a Base64 picture; rejects when there is none. */
  async decode(base64: string, { codeTypes }: { codeTypes: ('ean13' | 'qr')[] }) {
    const picture = new File(Paths.cache, 'barcode.jpg');
    picture.write(base64, { encoding: 'base64' });
    const [code] = await Camera.scanFromURLAsync(picture.uri, codeTypes);
    if (!code) throw new Error('no code found');
    return code.data;
  },
};
