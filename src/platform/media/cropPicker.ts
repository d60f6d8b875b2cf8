import { randomUUID } from 'expo-crypto';
import ImageCropPicker, { type Image, type Options } from 'react-native-image-crop-picker';
import { copyFile, deleteFolder, folders } from '../files/files';
import { getLocalPath } from '../files/localPath';
import { settleAll } from '../reportError';
import { CANCELLED, unreadable } from './unreadable';

export interface CropOptions {
  fromCamera: boolean;
  width: number;
  height: number;
}

const settings = {
  mediaType: 'photo',
  forceJpg: true,
  compressImageMaxWidth: 1000,
  compressImageMaxHeight: 1000,
  compressImageQuality: 1,
  loadingLabelText: '加載中',
} satisfies Options;

/** Replaces the library's English errors by messages for the user. */
function explain({ code = '' }: { code?: string }): never {
  if (code === 'E_PICKER_CANCELLED') throw new Error(CANCELLED);
  throw code.endsWith('_PERMISSION') ? new Error('授權失敗') : unreadable.photo();
}

/** Copies a photo, as Android may return the address of the original in the user's gallery. */
async function keep({ path }: Image) {
  // Android leaves small pictures in their own format.
  const [extension = '.jpg'] = /\.\w+$/.exec(path) ?? [];
  const copy = `${folders.cache}picked/${randomUUID()}${extension}`;
  await copyFile(getLocalPath(path), copy);
  return copy;
}

async function open(fromCamera: boolean, options: Options) {
  try {
    const picked = await (fromCamera ? ImageCropPicker.openCamera(options) : ImageCropPicker.openPicker(options));
    return await Promise.all([picked as Image | Image[]].flat().map(keep));
  } catch (error) {
    return explain(error as { code?: string });
  } finally {
    await settleAll(folders.cropped.map((folder) => deleteFolder(folder)));
  }
}

/**
 * Lets the user pick a photo and crop it to the given proportions; resolves with its address. Rejects when the user
 * cancels.
 */
export async function pickCroppedPhoto({ fromCamera, width, height }: CropOptions) {
  const [photo] = await open(fromCamera, {
    ...settings,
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

/** Lets the user pick up to `maxFiles` photos without cropping. */
export const pickPhotos = (fromCamera: boolean, maxFiles: number) =>
  open(fromCamera, { ...settings, multiple: true, maxFiles });
