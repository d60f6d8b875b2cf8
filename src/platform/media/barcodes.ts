import { Camera } from 'expo-camera';
import { File, Paths } from 'expo-file-system';
import { randomUUID } from '../files/randomUUID';

export const LocalBarcodeRecognizer = {
  /** Reads a code in a Base64 picture, on iPhones only QR codes; rejects when there is none. */
  async decode(base64: string, { codeTypes }: { codeTypes: ('ean13' | 'qr')[] }) {
    const picture = new File(Paths.cache, `${randomUUID()}.jpg`);
    picture.write(base64, { encoding: 'base64' });
    const [code] = await Camera.scanFromURLAsync(picture.uri, codeTypes).finally(() => picture.delete());
    if (!code) throw new Error('no code found');
    return code.data;
  },
};
