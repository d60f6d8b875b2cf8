import type { ImageElem, ImMessage, SoundElem, VideoElem } from '#/platform/chat/chatProtocol';
import { getLocalPath } from '#/platform/files/localPath';

/** The `type` of a picture in a message's `imageList`. */
const IMAGE_TYPES = { Original: 0, Big: 1, Small: 2 };

const getImageFromImageList = (list: ImageElem['imageList'], kind: keyof typeof IMAGE_TYPES) =>
  list.find(({ type }) => type === IMAGE_TYPES[kind]);

/** Leaves out missing addresses, and completes local ones. */
const usableAddresses = (addresses: (string | undefined)[]) =>
  addresses.flatMap((address) => (address ? getLocalPath(address) : []));

/** A picture's possible addresses, the best for a thumbnail first. There are several, as a local file may be gone. */
export function pictureAddresses({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  const big = getImageFromImageList(imageList, 'Big');
  const small = getImageFromImageList(imageList, 'Small');
  return usableAddresses([path, original?.localUrl, small?.localUrl, small?.url, big?.url, original?.url]);
}

/** The best address of a picture for full screen. */
export function largePictureAddress({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  return usableAddresses([path, original?.localUrl, original?.url])[0];
}

/** A picture's width divided by its height, if the message contains them. */
export function pictureRatio({ imageList }: ImageElem) {
  const image = imageList.find(({ width, height }) => width > 0 && height > 0);
  return image && image.width / image.height;
}

export const getSoundPathUri = ({ path, localUrl, url }: SoundElem) => usableAddresses([path, localUrl, url])[0];

/** The possible addresses of a video's preview picture, the best first. */
export const getSnapshotRenderUrl = ({ snapshotPath, localSnapshotUrl, snapshotUrl }: VideoElem) =>
  usableAddresses([snapshotPath, localSnapshotUrl, snapshotUrl]);

export const getVideoRenderUrl = ({ videoPath, localVideoUrl, videoUrl }: VideoElem) =>
  usableAddresses([videoPath, localVideoUrl, videoUrl])[0];

/** The picture sizes for `downloadMessage`: original, thumbnail, large. They are numbered unlike `IMAGE_TYPES`. */
const EVERY_SIZE = [{ imageType: 0 }, { imageType: 1 }, { imageType: 2 }];

/** The options of `downloadMessage` for the voice message or video itself. */
const WHOLE_FILE = {};

/** A message's files that are not on this device, as options of `downloadMessage`. Only the sender has a `path`. */
export function mediaToFetch({ imageElem, soundElem, videoElem, progress }: ImMessage) {
  // Messages from the history have a `progress`, and their files are shown from their web addresses.
  if (progress) return [];
  if (imageElem) return imageElem.path || imageElem.imageList[0]?.localUrl ? [] : EVERY_SIZE;
  if (soundElem) return soundElem.path || soundElem.localUrl ? [] : [WHOLE_FILE];
  if (!videoElem || videoElem.videoPath) return [];
  const files = [];
  if (!videoElem.localSnapshotUrl) files.push({ isSnapshot: true });
  if (!videoElem.localVideoUrl) files.push(WHOLE_FILE);
  return files;
}
