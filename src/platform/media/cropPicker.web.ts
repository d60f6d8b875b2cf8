import type { CropperImage, CropperSelection } from 'cropperjs';
import { addressOf } from '../files/files.web';
import { chooseFiles, shrinkPhoto, toJpeg, toJpegName } from './browserPhotos';
import type { CropOptions } from './cropPicker';
import { CANCELLED, unreadable } from './unreadable';

const LARGEST = 1000;

async function choose(fromCamera: boolean, isMultiple: boolean) {
  const files = await chooseFiles({ accept: 'image/*', isMultiple, fromCamera });
  if (!files.length) throw new Error(CANCELLED);
  return files;
}

const frame = `
<dialog aria-label="裁剪圖片" style="position:fixed;inset:0;width:100%;height:100%;max-width:none;max-height:none;
  margin:0;padding:0;border:0;background:#000;color:#fff">
  <div style="display:flex;flex-direction:column;height:100%">
    <div style="display:flex;justify-content:space-between;font:16px sans-serif">
      <button value="" style="all:unset;cursor:pointer;padding:16px">取消</button>
      <button value="chosen" style="all:unset;cursor:pointer;padding:16px">選擇</button>
    </div>
    <cropper-canvas style="flex:1">
      <cropper-image scalable translatable></cropper-image>
      <cropper-shade></cropper-shade>
      <cropper-handle action="move" plain></cropper-handle>
      <cropper-selection initial-coverage="0.9" outlined>
        <cropper-grid role="presentation" covered></cropper-grid>
      </cropper-selection>
    </cropper-canvas>
  </div>
</dialog>`;

type Matrix = [scaleX: number, b: number, c: number, scaleY: number, x: number, y: number];
type TransformEvent = CustomEvent<{ matrix: Matrix }>;

interface Box {
  width: number;
  height: number;
}

/** The zoom at which a picture just covers the frame. */
const coverScale = (picture: Box, frame: Box) => Math.max(frame.width / picture.width, frame.height / picture.height);

/** Limits moving and zooming, so that the picture always covers the frame. */
function keepCovered(image: CropperImage, selection: CropperSelection, event: TransformEvent) {
  const [scaleBefore, , , , xBefore, yBefore] = image.$getTransform() as Matrix;
  const [scale, , , , x, y] = event.detail.matrix;
  const picture = image.getBoundingClientRect();
  const frame = selection.getBoundingClientRect();
  const isFilled = (start: number, length: number, shift: number, frameStart: number, frameLength: number) => {
    const half = (length * scale) / scaleBefore / 2;
    const middle = start + length / 2 + shift;
    return middle - half <= frameStart + 1 && middle + half >= frameStart + frameLength - 1;
  };
  const isCovered =
    isFilled(picture.left, picture.width, x - xBefore, frame.left, frame.width) &&
    isFilled(picture.top, picture.height, y - yBefore, frame.top, frame.height);
  if (!isCovered) event.preventDefault();
}

/** The crop dialog: the user moves and zooms the photo below a frame of the given proportions. */
async function crop(photo: Blob, width: number, height: number) {
  const { CropperCanvas, CropperGrid, CropperHandle, CropperImage, CropperSelection, CropperShade } =
    await import('cropperjs');
  for (const element of [CropperCanvas, CropperImage, CropperShade, CropperHandle, CropperSelection, CropperGrid]) {
    element.$define();
  }
  const holder = document.createElement('div');
  holder.innerHTML = frame;
  document.body.append(holder);
  const dialog = holder.querySelector('dialog')!;
  const image = holder.querySelector<InstanceType<typeof CropperImage>>('cropper-image')!;
  const selection = holder.querySelector<InstanceType<typeof CropperSelection>>('cropper-selection')!;
  selection.aspectRatio = width / height;
  image.src = URL.createObjectURL(photo);
  dialog.showModal();
  try {
    await image.$ready().catch(() => {
      throw unreadable.photo();
    });
    image.$center('contain');
    image.$scale(coverScale(image.getBoundingClientRect(), selection));
    image.addEventListener('transform', (event) => keepCovered(image, selection, event as TransformEvent));
    const isChosen = await new Promise<boolean>((resolve) => {
      holder.querySelectorAll('button').forEach((button) => (button.onclick = () => resolve(!!button.value)));
      dialog.oncancel = () => resolve(false);
    });
    if (!isChosen) throw new Error(CANCELLED);
    const scale = Math.min(1, LARGEST / width, LARGEST / height);
    return await toJpeg(await selection.$toCanvas({ width: width * scale, height: height * scale }), 1);
  } finally {
    URL.revokeObjectURL(image.src);
    holder.remove();
  }
}

export async function pickCroppedPhoto({ fromCamera, width, height }: CropOptions) {
  const [file] = await choose(fromCamera, false);
  return addressOf(await crop(file!, width, height), toJpegName(file!.name));
}

export async function pickPhotos(fromCamera: boolean) {
  const files = await choose(fromCamera, true);
  const photos = await Promise.all(files.map((file) => shrinkPhoto(file, LARGEST, LARGEST, 1)));
  return photos.map(({ blob }, index) => addressOf(blob, files[index]!.name));
}
