import { scaleOfPhoto } from './scaleOfPhoto';
import { unreadable } from './unreadable';

interface FileRequest {
  accept: string;
  isMultiple: boolean;
  /** Opens the camera instead of the photo library; phones only. */
  fromCamera?: boolean;
}

/** The input whose dialog is open. Safari discards one that nothing refers to, and with it the chosen files. */
let openInput: HTMLInputElement;

/** Opens the browser's file dialog; resolves with no files when it is cancelled. */
export const chooseFiles = ({ accept, isMultiple, fromCamera }: FileRequest) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = isMultiple;
    if (fromCamera) input.capture = 'environment';
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    openInput = input;
    // Safari would ignore `click` after the sheet with the pressed choice has closed.
    openInput.showPicker();
  });

export const toJpegName = (name: string) => name.replace(/\.\w+$/, '') + '.jpg';

export const toJpeg = (canvas: HTMLCanvasElement, quality?: number) =>
  new Promise<Blob>((resolve, reject) => {
    // Puts white behind the picture: a JPEG shows transparent parts in black, on which dark letters disappear.
    const context = canvas.getContext('2d')!;
    context.globalCompositeOperation = 'destination-over';
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('picture too large'))), 'image/jpeg', quality);
  });

/** Returns the photo itself if it is small enough, otherwise a smaller JPEG. */
export async function shrinkPhoto(photo: Blob, maxWidth?: number, maxHeight?: number, quality?: number) {
  const picture = await createImageBitmap(photo).catch(() => {
    throw unreadable.photo();
  });
  const scale = scaleOfPhoto(picture, { maxWidth, maxHeight });
  const width = Math.round(picture.width * scale);
  const height = Math.round(picture.height * scale);
  if (scale === 1) return { blob: photo, width, height };
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')!.drawImage(picture, 0, 0, width, height);
  return { blob: await toJpeg(canvas, quality), width, height };
}
