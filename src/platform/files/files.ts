import { applicationId } from 'expo-application';
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { toHttps } from '../connections/toHttps';
import { waitForIdle } from '../lifecycle/idle';

const androidFolder = `file:///storage/emulated/0/Android/data/${applicationId}/`;

/** Addresses of the app's folders, ending with "/". */
export const folders = {
  /** Android's shared downloads folder; on iOS a folder of the app itself. */
  downloads:
    Platform.OS === 'ios'
      ? new Directory(Paths.document.parentDirectory, 'Library', 'downloads').uri
      : 'file:///storage/emulated/0/Download/',
  drafts: `${Paths.document.uri}drafts/`,
  /** Picked files are kept here until they are uploaded, as the system deletes the pickers' own copies. */
  uploads: `${Paths.document.uri}uploads/`,
  cache: Paths.cache.uri,
  /** Copies of files that the user has opened; deleted at logout. */
  opened: `${Paths.cache.uri}opened/`,
  /** Where the crop picker leaves the photos that it has taken, copied or cropped. */
  cropped:
    Platform.OS === 'ios'
      ? [new Directory(Paths.document.parentDirectory, 'tmp', 'react-native-image-crop-picker').uri]
      : [
          `${Paths.cache.uri}react-native-image-crop-picker/`,
          `${androidFolder}files/Pictures/`,
          `${androidFolder}cache/temp/`,
        ],
};

/** Folders with the files that pickers and the recorder have created. */
export const mediaFolders = [
  ...['picked', 'ImagePicker', 'DocumentPicker', 'ImageManipulator'].map((name) => `${folders.cache}${name}/`),
  `${Paths.document.uri}${Platform.OS === 'ios' ? 'ExpoAudio' : 'Audio'}/`,
  ...folders.cropped,
];

export interface FileSource {
  size: number;
  read(start: number, end: number): Promise<Uint8Array<ArrayBuffer>>;
}

export async function openFile(address: string): Promise<FileSource> {
  const file = new File(address);
  return {
    size: file.size,
    async read(start, end) {
      // Opened for each read, since nobody tells when the last one is done.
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

/** A file's name with its extension, without folder, query and fragment. */
export const getFileName = (address: string) => address.split(/[?#]/, 1)[0]!.split('/').pop()!.trim();

/** A file's size in bytes; undefined when the file does not exist. */
export async function measureFile(address: string) {
  const file = new File(address);
  return file.exists ? file.size : undefined;
}

export async function deleteFile(address: string) {
  const file = new File(address);
  if (file.exists) file.delete();
}

/** Deletes a folder, except for files whose names stand anywhere in `needed`, such as the text of a stored record. */
export async function deleteFolder(address: string, needed = '') {
  const folder = new Directory(address);
  if (!folder.exists) return;
  if (!needed) return folder.delete();
  for (const entry of folder.list()) if (!needed.includes(entry.name)) entry.delete();
}

/** Creates a file if it is missing. In Android's shared folders only the folder's own method may create files. */
function createFile(address: string) {
  const file = new File(address);
  if (file.exists) return file;
  const folder = file.parentDirectory;
  if (!folder.exists) folder.create({ intermediates: true });
  return folder.createFile(decodeURIComponent(getFileName(address)), null);
}

/** Base64 characters per write, a multiple of 4. A large file as a whole would not fit into a cheap phone's memory. */
const SLICE = 1024 ** 2;
/** Maximum pause between two writes in ms. */
const LONGEST_PAUSE = 100;

/** Appends Base64 data to a file, and creates it if it is missing. */
export async function appendBase64(address: string, base64: string) {
  const file = createFile(address);
  for (let at = 0; at < base64.length; at += SLICE) {
    if (at) await waitForIdle(LONGEST_PAUSE);
    file.write(base64.slice(at, at + SLICE), { append: true, encoding: 'base64' });
  }
}

/** Creates or replaces a file; deletes the partial file after an error, for example on a full disk. */
async function fill(address: string, write: (file: File) => Promise<unknown>) {
  try {
    await write(createFile(address));
  } catch (error) {
    await deleteFile(address);
    throw error;
  }
}

export const writeText = (address: string, text: string) => fill(address, async (file) => file.write(text));

/** Copies a file to `target`; the source may belong to another app. */
export const copyFile = (address: string, target: string) =>
  fill(target, (file) => new File(address).copy(file, { overwrite: true }));

/** Replaces the file at `target`, if any. On Android this fails when that file belongs to another app. */
export const moveFile = (address: string, target: string) =>
  fill(target, (file) => new File(address).move(file, { overwrite: true }));

export const getFreeDiskSpace = async () => Paths.availableDiskSpace;

export const downloadFile = (url: string, target: string, onProgress?: (received: number, total: number) => void) =>
  fill(target, (file) =>
    File.downloadFileAsync(toHttps(url), file, {
      // `fill` has created the file already.
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(bytesWritten, totalBytes),
    }),
  );
