import axios from 'axios';
import { Platform } from 'react-native';
import { emit } from './chatListeners';
import type { ImMessage } from './chatProtocol';

/** The address of a message's file. */
function addressOf({ imageElem, soundElem, videoElem }: ImMessage, imageType: number, isSnapshot: boolean) {
  if (videoElem) return isSnapshot ? videoElem.snapshotUrl : videoElem.videoUrl;
  // `imageType` is 0 full size, 1 thumbnail, 2 large; the types in the message are 0 original, 1 large, 2 small.
  const type = [0, 2, 1][imageType];
  return soundElem?.url ?? imageElem?.imageList.find((image) => image.type === type)?.url;
}

/** Addresses of the files that have been asked for, except failed downloads. */
const fetched = new Set<string>();

/**
 * Downloads a message's file into the browser's cache; resolves with `false` when there is no address. On phones it
 * downloads nothing and only reports the end, as their views and players do not use files from such a cache.
 */
export async function fetchMedia(message: ImMessage, imageType: number, isSnapshot: boolean) {
  const address = addressOf(message, imageType, isSnapshot);
  if (!address) return false;
  if (fetched.has(address)) return true;
  fetched.add(address);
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
    fetched.delete(address);
    throw error;
  } finally {
    tell(1, 1, true);
  }
  return true;
}
