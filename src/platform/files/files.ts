import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { toHttps } from '../connections/toHttps';
import { waitForIdle } from '../lifecycle/idle';

/** Addresses of the app's folders, each with "/" at the end. */
export const folders = {
  documents: Paths.document.uri,
  /** Android's shared downloads folder; on iOS a folder of the app. */
  downloads:
    Platform.OS === 'ios'
      ? new Directory(Paths.document.parentDirectory, 'Library').uri
      : 'file:///storage/emulated/0/Download/',
  cache: Paths.cache.uri,
  /** What the user who is signed in has opened. It goes with the login. */
  opened: `${Paths.cache.uri}opened/`,
};

/** A readable file of known size. */
export interface FileSource {
  size: number;
  read(start: number, end: number): Promise<Uint8Array<ArrayBuffer>>;
}

export async function openFile(address: string): Promise<FileSource> {
  const file = new File(address);
  return {
    size: file.size,
    async read(start, end) {
      const handle = file.open(FileMode.ReadOnly);
      try {
        handle.offset = start;
        return handle.readBytes(end - start);
      } finally {
        handle.close();
      }
    },
  };
}

/** The file's name with its extension, without the folder, query or fragment. */
export const getFileName = (address: string) => address.split(/[?#]/, 1)[0]!.split('/').pop()!.trim();

/** The file's size, or nothing when there is no such file. */
export async function measureFile(address: string) {
  const file = new File(address);
  return file.exists ? file.size : undefined;
}

export async function deleteFile(address: string) {
  const file = new File(address);
  if (file.exists) file.delete();
}

/** Deletes a folder with its contents. */
export async function deleteFolder(address: string) {
  const folder = new Directory(address);
  if (folder.exists) folder.delete();
}

/** Creates the file if it is missing. In Android's shared folders only the folder's own method may do so. */
function createFile(address: string) {
  const file = new File(address);
  if (file.exists) return file;
  const folder = file.parentDirectory;
  if (!folder.exists) folder.create({ intermediates: true });
  return folder.createFile(decodeURIComponent(getFileName(address)), null);
}

export async function writeText(address: string, text: string) {
  createFile(address).write(text);
}

/** Characters written at a time: all of a large file at once would not fit into a cheap phone's memory. */
const SLICE = 1024 ** 2;
/** In ms. */
const LONGEST_PAUSE = 100;

/** Appends Base64 data to a file, which is created if it is missing. */
export async function appendBase64(address: string, base64: string) {
  const file = createFile(address);
  for (let at = 0; at < base64.length; at += SLICE) {
    if (at) await waitForIdle(LONGEST_PAUSE);
    file.write(base64.slice(at, at + SLICE), { append: true, encoding: 'base64' });
  }
}

/** Copies a file, which may be another app's, to `target`. */
export async function copyFile(address: string, target: string) {
  await new File(address).copy(createFile(target), { overwrite: true });
}

/** Replaces the file at `target`, if any. Android refuses that where the file belongs to another app. */
export async function moveFile(address: string, target: string) {
  await new File(address).move(createFile(target), { overwrite: true });
}

export const getFreeDiskSpace = async () => Paths.availableDiskSpace;

/** Sizes of the entries directly inside the cache folder. */
export const getCacheSizes = async () => Paths.cache.list().map((entry) => entry.size ?? 0);

export async function emptyCache() {
  for (const entry of Paths.cache.list()) entry.delete();
}

/** Leaves no file behind when it fails. */
export async function downloadFile(
  url: string,
  target: string,
  onProgress?: (received: number, total: number) => void,
) {
  try {
    await File.downloadFileAsync(toHttps(url), createFile(target), {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(bytesWritten, totalBytes),
    });
  } catch (error) {
    await deleteFile(target);
    throw error;
  }
}
