import ImageCropPicker, { type Image, type Options } from 'react-native-image-crop-picker';
import { copyFile, deleteFolder, folders } from '../files/files';
import { getLocalPath } from '../files/localPath';
import { randomUUID } from '../files/randomUUID';
import { settleAll } from '../reportError';
import { savePicture } from './savePicture';
import { LONG_PHOTO_FACTOR, MAX_SIZE, scaleOfPhoto } from './scaleOfPhoto';
import { CANCELLED, unreadable } from './unreadable';

export interface CropOptions {
  fromCamera: boolean;
  width: number;
  height: number;
}

const SETTINGS = {
  mediaType: 'photo',
  forceJpg: true,
  compressImageMaxWidth: MAX_SIZE,
  compressImageMaxHeight: MAX_SIZE,
  compressImageQuality: 1,
  loadingLabelText: '加載中',
} satisfies Options;

/** Replaces the library's English errors by messages for the user. */
function explain({ code = '' }: { code?: string }) {
  if (code === 'E_PICKER_CANCELLED') return new Error(CANCELLED);
  return code.endsWith('_PERMISSION') ? new Error('授權失敗') : unreadable.photo();
}

/** Copies a photo, as Android may return the original in the user's gallery. One that is too high is made smaller. */
async function copyPhoto({ path, width, height }: Image) {
  const scale = scaleOfPhoto({ width, height }, { maxWidth: MAX_SIZE, maxHeight: MAX_SIZE });
  if (scale < 1) return (await savePicture(getLocalPath(path), { width: width * scale })).uri;
  // Android leaves small pictures in their own format.
  const [extension = '.jpg'] = /\.\w+$/.exec(path) ?? [];
  const copy = `${folders.cache}picked/${randomUUID()}${extension}`;
  await copyFile(getLocalPath(path), copy);
  return copy;
}

async function open(fromCamera: boolean, options: Options) {
  try {
    const picked = await (fromCamera ? ImageCropPicker.openCamera(options) : ImageCropPicker.openPicker(options));
    const photos: string[] = [];
    // One by one, as several large photos would not fit into the memory of a cheap phone.
    for (const photo of [picked as Image | Image[]].flat()) photos.push(await copyPhoto(photo));
    return photos;
  } catch (error) {
    throw explain(error as { code?: string });
  } finally {
    await settleAll(folders.cropped.map((folder) => deleteFolder(folder)));
  }
}

/** Lets the user pick a photo and crop it to these proportions; resolves with its address, and rejects if cancelled. */
export async function pickCroppedPhoto({ fromCamera, width, height }: CropOptions) {
  const [photo] = await open(fromCamera, {
    ...SETTINGS,
    cropping: true,
    width,
    height,
    cropperToolbarColor: '#000000',
    cropperToolbarWidgetColor: '#ffffff',
    // Uses light status bar icons, as the bar is black.
    cropperStatusBarLight: false,
    cropperChooseText: '選擇',
    cropperCancelText: '取消',
  });
  return photo!;
}

/**
 * Lets the user pick up to `maxFiles` photos without cropping. The picker has one height limit for all photos, so it
 * gets that of long ones; `copyPhoto` makes the others smaller.
 */
export const pickPhotos = (fromCamera: boolean, maxFiles: number) =>
  open(fromCamera, { ...SETTINGS, compressImageMaxHeight: MAX_SIZE * LONG_PHOTO_FACTOR, multiple: true, maxFiles });
