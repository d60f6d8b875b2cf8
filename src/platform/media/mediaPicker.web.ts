import { addressOf, getFileName } from '../files/files.web';
import { chooseFiles, shrinkPhoto, toJpeg, toJpegName } from './browserPhotos.web';
import type { DocumentOptions, MediaOptions, PickedDocument, PickedMedia } from './mediaPicker';
import { unreadable } from './unreadable';

const readBase64 = async (blob: Blob) => {
  const reader = new FileReader();
  await new Promise((resolve, reject) => {
    reader.onload = resolve;
    reader.onerror = reject;
    reader.readAsDataURL(blob);
  });
  return String(reader.result).split(',')[1];
};

/** Loads a video until its first frame can be drawn. */
const loadVideo = (uri: string) =>
  new Promise<HTMLVideoElement>((resolve, reject) => {
    const video = document.createElement('video');
    video.onloadeddata = () => resolve(video);
    video.onerror = () => reject(unreadable.video());
    video.preload = 'auto';
    video.src = uri;
  });

async function makeScreenshot(video: HTMLVideoElement, fileName: string, width?: number) {
  if (!width) return undefined;
  const height = Math.round((width * video.videoHeight) / video.videoWidth);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(video, 0, 0, width, height);
  const screenshotPath = addressOf(await toJpeg(canvas), toJpegName(fileName));
  return { screenshotPath, screenshotWidth: width, screenshotHeight: height };
}

export async function makeVideoThumbnail(address: string) {
  const video = await loadVideo(address);
  const { videoWidth: width, videoHeight: height } = video;
  // The width is 0 when the file holds only sound.
  const { screenshotPath: path = '' } = (await makeScreenshot(video, getFileName(address), width)) ?? {};
  return { path, width, height };
}

/** The name of a picked photo, or of its smaller copy. */
const nameOf = (blob: Blob, file: File) => (blob === file ? file.name : toJpegName(file.name));

async function makeThumb(file: File, width?: number) {
  if (!width) return undefined;
  const { blob } = await shrinkPhoto(file, width);
  return { thumb: addressOf(blob, nameOf(blob, file)) };
}

async function toPhoto(file: File, options: MediaOptions): Promise<PickedMedia> {
  const { blob, width, height } = await shrinkPhoto(file, options.maxWidth, options.maxHeight, options.quality);
  const fileName = nameOf(blob, file);
  return {
    uri: addressOf(blob, fileName),
    fileName,
    fileSize: blob.size,
    type: blob.type,
    width,
    height,
    base64: options.includeBase64 ? await readBase64(blob) : undefined,
    ...(await makeThumb(file, options.screenshotWidth)),
  };
}

async function toVideo(file: File, { screenshotWidth }: MediaOptions): Promise<PickedMedia> {
  const uri = addressOf(file, file.name);
  const video = await loadVideo(uri);
  return {
    uri,
    fileName: file.name,
    fileSize: file.size,
    type: file.type,
    width: video.videoWidth,
    height: video.videoHeight,
    duration: video.duration * 1000,
    ...(await makeScreenshot(video, file.name, screenshotWidth)),
  };
}

export async function pickMedia(options: MediaOptions): Promise<PickedMedia[]> {
  const { mediaType, selectionLimit = 1, isLaunchCamera } = options;
  const files = await chooseFiles({
    accept: mediaType === 'photo' ? 'image/*' : 'video/*',
    isMultiple: selectionLimit !== 1 && !isLaunchCamera,
    fromCamera: isLaunchCamera,
  });
  const chosen = selectionLimit ? files.slice(0, selectionLimit) : files;
  // Browsers let users pick files of types other than those requested.
  const isVideo = (file: File) => mediaType === 'video' || file.type.startsWith('video/');
  return Promise.all(chosen.map((file) => (isVideo(file) ? toVideo(file, options) : toPhoto(file, options))));
}

export async function pickDocuments({ type = '', multiple = true }: DocumentOptions): Promise<PickedDocument[]> {
  const files = await chooseFiles({ accept: [type].flat().join(), isMultiple: multiple });
  return files.map((file) => ({
    uri: addressOf(file, file.name),
    type: file.type,
    fileSize: file.size,
    fileName: file.name,
  }));
}
