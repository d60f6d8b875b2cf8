import ImageCropPicker, { type Image, type Options } from 'react-native-image-crop-picker';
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

const open = (fromCamera: boolean, options: Options) =>
  (fromCamera ? ImageCropPicker.openCamera(options) : ImageCropPicker.openPicker(options)).catch(explain);

/**
 * Lets the user pick a photo and crop it to the given proportions; resolves with its address. Rejects when the user
 * cancels.
 */
export async function pickCroppedPhoto({ fromCamera, width, height }: CropOptions) {
  const photo = await open(fromCamera, {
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
  return (photo as Image).path;
}

/** Lets the user pick up to `maxFiles` photos without cropping. */
export async function pickPhotos(fromCamera: boolean, maxFiles: number) {
  const photos = await open(fromCamera, { ...settings, multiple: true, maxFiles });
  return [photos as Image | Image[]].flat().map((photo) => photo.path);
}
