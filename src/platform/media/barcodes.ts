import { Camera } from 'expo-camera';
import { File, Paths } from 'expo-file-system';

export const LocalBarcodeRecognizer = {
  /** Reads the code in a picture given as Base64 text; fails when there is none. */
  async decode(base64: string, { codeTypes }: { codeTypes: ('ean13' | 'qr')[] }) {
    const picture = new File(Paths.cache, 'barcode.jpg');
    picture.write(base64, { encoding: 'base64' });
    const [code] = await Camera.scanFromURLAsync(picture.uri, codeTypes);
    if (!code) throw new Error('no code found');
    return code.data;
  },
};
