import axios from 'axios';
import { Platform } from 'react-native';
import { getFileType } from '../files/fileTypes';
import { emit } from './chatListeners';
import type { ImMessage } from './chatProtocol';

/** The MIME type of a file to upload; `usualExtension` is for paths without one. */
export const mediaTypeOf = (path: string, usualExtension: string) =>
  getFileType(/\.(\w+)$/.exec(path)?.[1] ?? usualExtension);

/** Reports the uploaded share of a message's file, in percent. 100 would mean that the message itself has been sent. */
export const reportUpload = (message: ImMessage, share: number) =>
  emit('onSendMessageProgress', message, Math.floor(share * 99));

/** The `type` of a message's picture for each `imageType`: full size, thumbnail and large. */
const PICTURE_TYPES = [0, 2, 1];

/** The address of a message's file. */
function addressOf({ imageElem, soundElem, videoElem }: ImMessage, imageType: number, isSnapshot: boolean) {
  if (videoElem) return isSnapshot ? videoElem.snapshotUrl : videoElem.videoUrl;
  return soundElem?.url ?? imageElem?.imageList.find(({ type }) => type === PICTURE_TYPES[imageType])?.url;
}

/** Addresses of the files that have been asked for, except failed downloads. */
const requested = new Set<string>();

/**
 * Downloads a message's file into the browser's cache, unless it was asked for before. Resolves with `false` if there is
 * no address. On phones it only reports the end, as their views and players do not use files from such a cache.
 */
export async function fetchMedia(message: ImMessage, imageType: number, isSnapshot: boolean) {
  const address = addressOf(message, imageType, isSnapshot);
  if (!address) return false;
  if (requested.has(address)) return true;
  requested.add(address);
  const tell = (currentSize: number, totalSize: number, isFinish = false) =>
    emit('onMessageDownloadProgressCallback', { msgID: message.msgID, currentSize, totalSize, isFinish });
  try {
    if (Platform.OS === 'web') {
      await axios.get(address, {
        responseType: 'arraybuffer',
        onDownloadProgress: ({ loaded, total = loaded }) => tell(loaded, total),
      });
    }
  } catch (error) {
    requested.delete(address);
    throw error;
  } finally {
    // Also after a failure, so that the progress ring disappears.
    tell(1, 1, true);
  }
  return true;
}
