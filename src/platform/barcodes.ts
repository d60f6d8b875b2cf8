import { Camera } from 'expo-camera';
import { File, Paths } from 'expo-file-system';

/** Reads the QR code or EAN-13 barcode in a picture given as Base64 text; fails when there is none. */
export async function decodeBarcode(base64: string) {
  const picture = new File(Paths.cache, 'barcode.jpg');
  picture.write(base64, { encoding: 'base64' });
  const [code] = await Camera.scanFromURLAsync(picture.uri, ['ean13', 'qr']);
  if (!code) throw new Error('no code found');
  return code.data;
}
