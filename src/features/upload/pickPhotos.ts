import { pickCroppedPhoto, pickPhotos as pickUncutPhotos } from '#/platform/media/cropPicker';
import { chooseMedia } from '#/utils/files/chooseMedia';

export const CAMERA = 2;

/** For the sheet that asks where the photo comes from. */
export const PHOTO_SOURCES = [
  { value: 1, label: '相冊' },
  { value: CAMERA, label: '相機' },
];

interface PhotoRequest {
  fromCamera: boolean;
  isMultiple: boolean;
  /** The user may pick more where the system's picker knows no limit. */
  most: number;
  useCrop: boolean;
  width: number;
  height: number;
}

/** Addresses of the picked photos. Fails when the user cancels. */
export async function pickPhotos({ fromCamera, isMultiple, most, useCrop, width, height }: PhotoRequest) {
  if (useCrop)
    return isMultiple ? pickUncutPhotos(fromCamera, most) : [await pickCroppedPhoto({ fromCamera, width, height })];
  const photos = await chooseMedia({
    mediaType: 'photo',
    isLaunchCamera: fromCamera,
    ...(isMultiple
      ? { selectionLimit: 0, quality: 1, maxWidth: 1000, maxHeight: 1000 }
      : { selectionLimit: 1, quality: 0.8, maxWidth: width, maxHeight: height }),
  });
  return photos.map(({ uri }) => uri);
}
