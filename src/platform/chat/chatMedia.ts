import axios from 'axios';
import { Platform } from 'react-native';
import type { ChatDownload, ImMessage } from './chatProtocol';

/** The address of a message's file. */
function addressOf({ imageElem, soundElem, videoElem }: ImMessage, imageType: number, isSnapshot: boolean) {
  if (videoElem) return isSnapshot ? videoElem.snapshotUrl : videoElem.videoUrl;
  // `imageType` is 0 for full size, 1 for a thumbnail and 2 for large, but in the message the types are 0 original, 1
  // large and 2 small.
  const type = [0, 2, 1][imageType];
  return soundElem?.url ?? imageElem?.imageList.find((image) => image.type === type)?.url;
}

/** Addresses of the files that have been asked for, except failed downloads. */
const fetched = new Set<string>();

/**
 * Downloads a message's file into the browser's cache; resolves with `false` when there is no address. On phones it
 * downloads nothing and only reports the end, as their views and players do not use files from such a cache.
 */
export async function fetchMedia(
  message: ImMessage,
  imageType: number,
  isSnapshot: boolean,
  report: (download: ChatDownload) => void,
) {
  const address = addressOf(message, imageType, isSnapshot);
  if (!address) return false;
  if (fetched.has(address)) return true;
  fetched.add(address);
  const tell = (currentSize: number, totalSize: number, isFinish = false) =>
    report({ msgID: message.msgID, currentSize, totalSize, isFinish });
  try {
    if (Platform.OS === 'web') {
      await axios.get(address, {
        responseType: 'arraybuffer',
        onDownloadProgress: ({ loaded, total = loaded }) => tell(loaded, total),
      });
    }
  } catch (error) {
    fetched.delete(address);
    throw error;
  } finally {
    tell(1, 1, true);
  }
  return true;
}
