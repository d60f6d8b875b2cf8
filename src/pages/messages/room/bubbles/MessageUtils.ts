import type { ImageElem, ImMessage, SoundElem, VideoElem } from '#/platform/vendors/chatProtocol';
import { getLocalPath } from '#/platform/files/localPath';

const IMAGE_TYPES = { Original: 0, Big: 1, Small: 2 };

const getImageFromImageList = (list: ImageElem['imageList'], kind: keyof typeof IMAGE_TYPES) =>
  list.find(({ type }) => type === IMAGE_TYPES[kind]);

const present = (places: (string | undefined)[]) =>
  places.filter((place) => !!place).map((place) => getLocalPath(place!));

/** Where a picture may lie, the best place for a small view first; a file of this device may be gone. */
export function picturePlaces({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  const big = getImageFromImageList(imageList, 'Big');
  const small = getImageFromImageList(imageList, 'Small');
  return present([path, original?.localUrl, small?.localUrl, small?.url, big?.url, original?.url]);
}

/** The same for a view that fills the screen. */
export function largePicturePlace({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  return present([path, original?.localUrl, original?.url])[0];
}

/** Width by height, when the message tells it. */
export function pictureRatio({ imageList }: ImageElem) {
  const { width = 0, height = 0 } = imageList.find((image) => image.width > 0 && image.height > 0) ?? {};
  return height ? width / height : undefined;
}

export const getSoundPathUri = ({ path, localUrl, url }: SoundElem): string | undefined =>
  present([path, localUrl, url])[0];

export const getSnapshotRenderUrl = ({ snapshotPath, localSnapshotUrl, snapshotUrl }: VideoElem) =>
  present([snapshotPath, localSnapshotUrl, snapshotUrl]);

export const getVideoRenderUrl = ({ videoPath, localVideoUrl, videoUrl }: VideoElem): string | undefined =>
  present([videoPath, localVideoUrl, videoUrl])[0];

/** The SDK's numbers for a download: full size, thumbnail, large. */
const EVERY_SIZE = [0, 1, 2];

/** What the SDK downloads of a message that has just arrived. Older ones (progress 100) show the remote file. */
export function mediaToFetch({ imageElem, soundElem, videoElem, progress }: ImMessage) {
  if (progress) return [];
  if (imageElem) {
    const isHere = !!imageElem.path || !!imageElem.imageList[0]?.localUrl;
    return isHere ? [] : EVERY_SIZE.map((imageType) => ({ imageType }));
  }
  if (soundElem) return soundElem.path || soundElem.localUrl ? [] : [{}];
  if (!videoElem || videoElem.videoPath) return [];
  return [!videoElem.localSnapshotUrl && { isSnapshot: true }, !videoElem.localVideoUrl && {}].filter((part) => !!part);
}

/** Whether the address of the media is still to be asked for. */
export const lacksAddress = ({ soundElem, videoElem }: ImMessage) =>
  (!!soundElem && !getSoundPathUri(soundElem)) || (!!videoElem && !getVideoRenderUrl(videoElem));
