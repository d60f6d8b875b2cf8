import type { ImageElem, SoundElem, VideoElem } from '#/platform/chat/chatProtocol';
import { getLocalPath } from '#/platform/files/localPath';

const IMAGE_TYPES = { Original: 0, Big: 1, Small: 2 };

const getImageFromImageList = (list: ImageElem['imageList'], kind: keyof typeof IMAGE_TYPES) =>
  list.find(({ type }) => type === IMAGE_TYPES[kind]);

const present = (places: (string | undefined)[]) =>
  places.filter((place) => !!place).map((place) => getLocalPath(place!));

/** A picture's possible addresses, the best for a thumbnail first. There are several, as a local file may be gone. */
export function picturePlaces({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  const big = getImageFromImageList(imageList, 'Big');
  const small = getImageFromImageList(imageList, 'Small');
  return present([path, small?.url, big?.url, original?.url]);
}

/** The best address of a picture for full screen. */
export function largePicturePlace({ path, imageList }: ImageElem) {
  const original = getImageFromImageList(imageList, 'Original');
  return present([path, original?.url])[0];
}

/** A picture's width divided by its height, if the message contains them. */
export function pictureRatio({ imageList }: ImageElem) {
  const { width = 0, height = 0 } = imageList.find((image) => image.width > 0 && image.height > 0) ?? {};
  return height ? width / height : undefined;
}

export const getSoundPathUri = ({ path, url }: SoundElem): string | undefined => present([path, url])[0];

export const getSnapshotRenderUrl = ({ snapshotPath, snapshotUrl }: VideoElem) => present([snapshotPath, snapshotUrl]);

export const getVideoRenderUrl = ({ videoPath, videoUrl }: VideoElem): string | undefined =>
  present([videoPath, videoUrl])[0];
