import { reportError } from '../reportError';
import { fromBase64 } from './base64';
import type { FileSource } from './files';

/** Folders of the browser's origin private file system; its root is "file:///". */
export const folders = {
  downloads: 'file:///downloads/',
  drafts: 'file:///documents/drafts/',
  uploads: 'file:///documents/uploads/',
  cache: 'file:///cache/',
  opened: 'file:///cache/opened/',
  cropped: [] as string[],
};

/** Pickers and the recorder of browsers create no files. */
export const mediaFolders: string[] = [];

async function locate(address: string, options?: FileSystemGetFileOptions) {
  const path = address.replace('file://', '').split('/').filter(Boolean).map(decodeURIComponent);
  const name = path.pop() ?? '';
  let folder = await navigator.storage.getDirectory();
  for (const part of path) folder = await folder.getDirectoryHandle(part, options);
  return { folder, name };
}

/** Reports an error, unless the file or folder does not exist, which callers expect. */
const reportUnlessMissing = (error: Partial<DOMException>) =>
  error.name === 'NotFoundError' ? undefined : reportError(error);

async function findFile(address: string, options?: FileSystemGetFileOptions) {
  const { folder, name } = await locate(address, options);
  return folder.getFileHandle(name, options);
}

/** Names of picked files by their "blob:" address, which does not contain the name. */
const pickedNames = new Map<string, string>();

/** Creates an address for a picked file, valid until the page is closed. */
export function addressOf(file: Blob, name: string) {
  const address = URL.createObjectURL(file);
  pickedNames.set(address, name);
  return address;
}

export const readBlob = async (address: string): Promise<Blob> =>
  address.startsWith('file:') ? (await findFile(address)).getFile() : (await fetch(address)).blob();

export async function openFile(address: string): Promise<FileSource> {
  const blob = await readBlob(address);
  return {
    size: blob.size,
    read: async (start, end) => new Uint8Array(await blob.slice(start, end).arrayBuffer()),
  };
}

export const getFileName = (address: string) =>
  pickedNames.get(address) ?? address.split(/[?#]/, 1)[0]!.split('/').pop()!.trim();

export async function measureFile(address: string) {
  const file = await findFile(address).catch(reportUnlessMissing);
  return (await file?.getFile())?.size;
}

export async function deleteFile(address: string) {
  if (address.startsWith('blob:')) {
    URL.revokeObjectURL(address);
    pickedNames.delete(address);
  } else if ((await measureFile(address)) !== undefined) {
    const { folder, name } = await locate(address);
    await folder.removeEntry(name);
  }
}

/** Phones spare the files of other users' unsent messages; browsers keep no such files. */
export const deleteFolder = (address: string) =>
  locate(address)
    .then(({ folder, name }) => folder.removeEntry(name, { recursive: true }))
    .catch(reportUnlessMissing);

async function write(address: string, data: string | Blob | Uint8Array<ArrayBuffer>, { append = false } = {}) {
  const file = await findFile(address, { create: true });
  const stream = await file.createWritable({ keepExistingData: append });
  if (append) await stream.seek((await file.getFile()).size);
  await stream.write(data);
  await stream.close();
}

export const writeText = (address: string, text: string) => write(address, text);

export const appendBase64 = (address: string, base64: string) => write(address, fromBase64(base64), { append: true });

export const copyFile = async (address: string, target: string) => write(target, await readBlob(address));

export async function moveFile(address: string, target: string) {
  await copyFile(address, target);
  await deleteFile(address);
}

export async function getFreeDiskSpace() {
  const { quota = 0, usage = 0 } = await navigator.storage.estimate();
  return quota - usage;
}

export async function downloadFile(
  url: string,
  target: string,
  onProgress?: (received: number, total: number) => void,
) {
  const answer = await fetch(url);
  if (!answer.ok || !answer.body) throw new Error(`HTTP ${answer.status}`);
  const total = Number(answer.headers.get('Content-Length'));
  let received = 0;
  const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(chunk, output) {
      received += chunk.length;
      onProgress?.(received, total);
      output.enqueue(chunk);
    },
  });
  try {
    const file = await findFile(target, { create: true });
    await answer.body.pipeThrough(counter).pipeTo(await file.createWritable());
  } catch (error) {
    await deleteFile(target);
    throw error;
  }
}
