import { Platform } from 'react-native';
import { copyFile, folders, getFileName } from './files';

/** On Android, other apps cannot read the downloads folder through this app, so they get a copy in its cache. */
async function toReadable(address: string) {
  if (Platform.OS === 'ios' || !address.startsWith(folders.downloads)) return address;
  const copy = folders.opened + getFileName(address);
  await copyFile(address, copy);
  return copy;
}

/** Opens the file in the system's viewer. Fails when no app on the phone opens this type. */
export async function openDocument(address: string, mimeType: string) {
  const { viewDocument } = await import('@react-native-documents/viewer');
  await viewDocument({ uri: await toReadable(address), mimeType });
}
