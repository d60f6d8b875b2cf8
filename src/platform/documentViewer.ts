import { viewDocument } from '@react-native-documents/viewer';

/** Hands the file to the system's viewer; fails when nothing on the phone opens this type. */
export async function openDocument(address: string, mimeType: string) {
  await viewDocument({ uri: address, mimeType });
}
