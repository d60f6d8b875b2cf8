import { Alert } from '#/components';
import type { PictureToSend, VideoToSend } from '#/features/chat';
import { makeVideoThumbnail, type PickedMedia } from '#/platform/media/mediaPicker';
import { reportError } from '#/platform/reportError';
import { checkCamera, requestCamera } from '#/utils/app/deviceServices';
import { bytesToMB } from '#/utils/figures/counts';
import { pickSingle } from '#/utils/files/chooseMedia';

/** The maximum size of a picture in MB. */
const LARGEST_PICTURE = 28;

export interface SendHandlers {
  onSendPicture: (picture: PictureToSend) => void;
  onSendVideo: (video: VideoToSend) => void;
  /** Called when the user wants to choose another file. */
  onReselect?: () => void;
}

/** The chat SDK expects paths without "file://". */
export const toPath = (address: string) => address.replace('file://', '');

async function prepareVideo({ uri, duration = 0 }: PickedMedia): Promise<VideoToSend> {
  const { path, width, height } = await makeVideoThumbnail(uri);
  return {
    videoFilePath: toPath(uri),
    duration: duration / 1000,
    snapshotPath: toPath(path),
    snapshotWidth: width,
    snapshotHeight: height,
  };
}

function handleSendImage({ uri, fileSize, width, height }: PickedMedia, { onSendPicture, onReselect }: SendHandlers) {
  if (bytesToMB(fileSize) <= LARGEST_PICTURE) return onSendPicture({ path: toPath(uri), width, height });
  Alert.alert('溫馨提示', `圖片最大不超過${LARGEST_PICTURE}M，請重新選擇或拍照`, [
    { text: '知道了', style: 'cancel' },
    ...(onReselect ? [{ text: '選擇或拍照', onPress: onReselect }] : []),
  ]);
}

/** Picks a photo from the library, or takes one with the camera, and passes it to the matching handler. */
export async function handleToolBoxItemPress(source: 'photo' | 'camera', handlers: SendHandlers) {
  try {
    const isLaunchCamera = source === 'camera';
    if (isLaunchCamera && !(await checkCamera())) await requestCamera();
    const media = await pickSingle({ mediaType: 'photo', quality: 1, isLaunchCamera });
    if (!media) return;
    // Browsers also let users pick a video.
    if (media.type.startsWith('video/')) handlers.onSendVideo(await prepareVideo(media));
    else handleSendImage(media, handlers);
  } catch (error) {
    reportError(error);
  }
}
