import ImageCropPicker, { type Image, type Options } from 'react-native-image-crop-picker';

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

const open = (fromCamera: boolean, options: Options) =>
  fromCamera ? ImageCropPicker.openCamera(options) : ImageCropPicker.openPicker(options);

/** One photo, cut by the user to the asked proportions; its address. Fails when the user gives up. */
export async function pickCroppedPhoto({ fromCamera, width, height }: CropOptions) {
  const photo = await open(fromCamera, {
    ...settings,
    cropping: true,
    width,
    height,
    cropperToolbarColor: '#000000',
    cropperToolbarWidgetColor: '#ffffff',
    // Light icons on the black bar.
    cropperStatusBarLight: false,
    cropperChooseText: '選擇',
    cropperCancelText: '取消',
  });
  return (photo as Image).path;
}

/** Up to so many photos, uncut. */
export async function pickPhotos(fromCamera: boolean, maxFiles: number) {
  const photos = await open(fromCamera, { ...settings, multiple: true, maxFiles });
  return [photos as Image | Image[]].flat().map((photo) => photo.path);
}
