import { requestPermission } from '#/platform/device/permissions';
import {
  type DocumentOptions,
  type MediaOptions,
  pickDocuments,
  type PickedDocument,
  type PickedMedia,
  pickMedia,
} from '#/platform/media/mediaPicker';
import { pickerPermissions } from '#/platform/media/pickerPermissions';
import { CANCELLED } from '#/platform/media/unreadable';
import { reportError } from '#/platform/reportError';
import { notices } from '../notices';

/** Asks for the camera and storage permissions. Only the camera is required. */
async function requestPickerPermissions() {
  // The permissions are requested one after the other, as Android shows a single permission dialog at a time.
  for (const permission of pickerPermissions) {
    const status = await requestPermission(permission);
    if (permission === 'camera' && status !== 'granted') throw new Error('camera refused');
  }
}

/**
 * Resolves with "granted" when files may be read and written, and throws "denied" otherwise. Only older Android
 * versions ask the user.
 */
export async function getPermissionStatus() {
  // Android asks the user once for both permissions, but grants only those that the app has requested.
  await requestPermission('writeExternalStorage');
  const status = await requestPermission('readExternalStorage');
  if (status !== 'granted' && status !== 'unavailable') throw new Error('denied');
  return 'granted';
}

interface ChosenDocument extends PickedDocument {
  thumb: string;
  sourceURL: string;
  sourceFileSize: number;
}

type ChooseOptions = Omit<MediaOptions, 'mediaType'> & DocumentOptions;

/** Shows a cancelable loading toast while the picked files are being copied. */
const whileCopying = <Result>(work: () => Promise<Result>) =>
  notices.showCancelableWhile((signal) => {
    const cancelled = new Promise<undefined>((resolve) => signal.addEventListener('abort', () => resolve(undefined)));
    return Promise.race([work(), cancelled]);
  });

async function chooseDocuments(options: DocumentOptions): Promise<ChosenDocument[]> {
  const documents = await pickDocuments({ ...options, whileCopying });
  return documents.map((document) => ({
    ...document,
    thumb: '',
    sourceURL: document.uri,
    sourceFileSize: document.fileSize,
  }));
}

/** Shows why a pick has failed, unless the user has cancelled it, and passes the error on. */
export function tellPickFailure(error: Error): never {
  if (error.message !== CANCELLED) notices.showInfo(error.message);
  throw error;
}

/** Lets the user pick one photo or video; undefined when the user cancels or has been told why it cannot be used. */
export async function pickSingle(options: MediaOptions): Promise<PickedMedia | undefined> {
  // The picker itself asks for the camera if it needs it.
  const picked = await pickMedia({ ...options, whileCopying })
    .catch(tellPickFailure)
    .catch(reportError);
  return picked?.[0];
}

/** Lets the user pick photos, videos or documents. Rejects when the user cancels or a permission is denied. */
export function chooseMedia(options: ChooseOptions & { mediaType: 'photo' | 'video' }): Promise<PickedMedia[]>;
export function chooseMedia(options: ChooseOptions & { mediaType: 'audio' | 'file' }): Promise<ChosenDocument[]>;
export async function chooseMedia({
  mediaType,
  ...options
}: ChooseOptions & { mediaType: 'photo' | 'video' | 'audio' | 'file' }) {
  await requestPickerPermissions().catch(() => tellPickFailure(new Error('授權失敗')));
  const isMedia = mediaType === 'photo' || mediaType === 'video';
  const picking = isMedia ? pickMedia({ ...options, mediaType, whileCopying }) : chooseDocuments(options);
  const picked = await picking.catch(tellPickFailure);
  if (!picked.length) throw new Error(CANCELLED);
  return picked;
}
