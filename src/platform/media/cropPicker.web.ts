import type { CropperImage, CropperSelection } from 'cropperjs';
import { addressOf } from '../files/files.web';
import { chooseFiles, shrinkPhoto, toJpeg, toJpegName } from './browserPhotos.web';
import type { CropOptions } from './cropPicker';
import { MAX_SIZE } from './scaleOfPhoto';
import { CANCELLED, unreadable } from './unreadable';

async function choose(fromCamera: boolean, isMultiple: boolean) {
  const files = await chooseFiles({ accept: 'image/*', isMultiple, fromCamera });
  if (!files.length) throw new Error(CANCELLED);
  return files;
}

const DIALOG = `
<dialog aria-label="裁剪圖片" style="position:fixed;inset:0;width:100%;height:100%;max-width:none;max-height:none;
  margin:0;padding:0;border:0;background:#000;color:#fff">
  <div style="display:flex;flex-direction:column;height:100%">
    <div style="display:flex;justify-content:space-between;font:16px sans-serif">
      <button value="" style="all:unset;cursor:pointer;padding:16px">取消</button>
      <button value="chosen" style="all:unset;cursor:pointer;padding:16px">選擇</button>
    </div>
    <cropper-canvas style="flex:1">
      <cropper-image scalable translatable style="background:#fff"></cropper-image>
      <cropper-shade></cropper-shade>
      <cropper-selection initial-coverage="0.9" outlined>
        <cropper-grid role="presentation" covered></cropper-grid>
      </cropper-selection>
      <cropper-handle action="move" plain></cropper-handle>
    </cropper-canvas>
  </div>
</dialog>`;

interface Box {
  width: number;
  height: number;
}

/** The zoom at which a picture just covers the frame. */
const coverScale = (picture: Box, frame: Box) => Math.max(frame.width / picture.width, frame.height / picture.height);

/** How far the picture has to move along one axis to cover the frame again. */
const wayBack = (start: number, end: number, frameStart: number, frameEnd: number) =>
  Math.min(frameStart - start, 0) + Math.max(frameEnd - end, 0);

type Gesture = CustomEvent<{ relatedEvent: MouseEvent }>;

/** Takes back the part of a drag or zoom after which the picture would no longer cover the frame. */
function keepCovered(image: CropperImage, selection: CropperSelection, { detail }: Gesture) {
  const { clientX, clientY } = detail.relatedEvent;
  const frame = selection.getBoundingClientRect();
  const picture = image.getBoundingClientRect();
  const missing = coverScale(picture, frame) - 1;
  if (missing > 0) image.$zoom(missing, clientX - picture.left, clientY - picture.top);
  const { left, right, top, bottom } = image.getBoundingClientRect();
  image.$move(wayBack(left, right, frame.left, frame.right), wayBack(top, bottom, frame.top, frame.bottom));
}

/** The crop dialog: the user moves and zooms the photo behind a frame of the given proportions. */
async function crop(photo: Blob, width: number, height: number) {
  const { CropperCanvas, CropperGrid, CropperHandle, CropperImage, CropperSelection, CropperShade } =
    await import('cropperjs');
  for (const element of [CropperCanvas, CropperImage, CropperShade, CropperHandle, CropperSelection, CropperGrid]) {
    element.$define();
  }
  const holder = document.createElement('div');
  holder.innerHTML = DIALOG;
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
    // The image listens here, too, and did so first: it has moved already when this runs.
    image.parentElement!.addEventListener('action', (event) => keepCovered(image, selection, event as Gesture));
    const isChosen = await new Promise<boolean>((resolve) => {
      for (const button of holder.querySelectorAll('button')) button.onclick = () => resolve(button.value === 'chosen');
      dialog.oncancel = () => resolve(false);
    });
    if (!isChosen) throw new Error(CANCELLED);
    const scale = Math.min(1, MAX_SIZE / width, MAX_SIZE / height);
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
  const photos = await Promise.all(files.map((file) => shrinkPhoto(file, MAX_SIZE, MAX_SIZE, 1)));
  return photos.map(({ blob }, index) => addressOf(blob, files[index]!.name));
}
