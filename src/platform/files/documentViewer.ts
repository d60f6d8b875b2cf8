import { File } from 'expo-file-system';
import { Platform } from 'react-native';
import { folders, getFileName } from './files';

/** Android's viewers may read the app's own folders only; a copy there stands in for a file among the downloads. */
async function toReadable(address: string) {
  if (Platform.OS === 'ios' || !address.startsWith(folders.downloads)) return address;
  const copy = new File(folders.cache + getFileName(address));
  await new File(address).copy(copy, { overwrite: true });
  return copy.uri;
}

/** Hands the file to the system's viewer; fails when nothing on the phone opens this type. */
export async function openDocument(address: string, mimeType: string) {
  const { viewDocument } = await import('@react-native-documents/viewer');
  await viewDocument({ uri: await toReadable(address), mimeType });
}
