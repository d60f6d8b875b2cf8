import { pickCroppedPhoto, pickPhotos as pickUncutPhotos } from '#/platform/media/cropPicker';
import { chooseMedia, tellPickFailure } from '#/utils/files/chooseMedia';

export const CAMERA = 2;

/** Rows of the sheet that asks for the source of a photo. */
export const PHOTO_SOURCES = [
  { value: 1, label: '相冊' },
  { value: CAMERA, label: '相機' },
];

interface PhotoRequest {
  fromCamera: boolean;
  isMultiple: boolean;
  /** Maximum number of photos. Only phones keep to it, and only with `useCrop`, so the user may pick more. */
  most: number;
  useCrop: boolean;
  /** Size to crop a single photo to, or its maximum size without `useCrop`. */
  width: number;
  height: number;
}

/** Lets the user pick photos; resolves with their addresses and rejects when the user cancels. */
export async function pickPhotos({ fromCamera, isMultiple, most, useCrop, width, height }: PhotoRequest) {
  // Only a single photo can be cropped.
  if (useCrop && !isMultiple) return [await pickCroppedPhoto({ fromCamera, width, height }).catch(tellPickFailure)];
  if (useCrop) return pickUncutPhotos(fromCamera, most).catch(tellPickFailure);
  const photos = await chooseMedia({
    mediaType: 'photo',
    isLaunchCamera: fromCamera,
    ...(isMultiple
      ? { selectionLimit: 0, quality: 1, maxWidth: 1000, maxHeight: 1000 }
      : { selectionLimit: 1, quality: 0.8, maxWidth: width, maxHeight: height }),
  });
  return photos.map(({ uri }) => uri);
}
