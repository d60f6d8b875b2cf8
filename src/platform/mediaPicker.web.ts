import { chooseFiles, shrinkPhoto } from './browserPhotos';
import { addressOf } from './files.web';
import type { DocumentOptions, MediaOptions, PickedDocument, PickedMedia } from './mediaPicker';

const readBase64 = async (blob: Blob) => {
  const reader = new FileReader();
  await new Promise((resolve, reject) => {
    reader.onload = resolve;
    reader.onerror = reject;
    reader.readAsDataURL(blob);
  });
  return String(reader.result).split(',')[1];
};

const readVideo = (uri: string) =>
  new Promise<Pick<PickedMedia, 'width' | 'height' | 'duration'>>((resolve, reject) => {
    const video = document.createElement('video');
    video.onloadedmetadata = () =>
      resolve({ width: video.videoWidth, height: video.videoHeight, duration: video.duration * 1000 });
    video.onerror = () => reject(new Error(video.error?.message));
    video.src = uri;
  });

async function toPhoto(file: File, options: MediaOptions): Promise<PickedMedia> {
  const { blob, width, height } = await shrinkPhoto(file, options.maxWidth, options.maxHeight, options.quality);
  const fileName = blob === file ? file.name : file.name.replace(/\.\w+$/, '') + '.jpg';
  return {
    uri: addressOf(blob, fileName),
    fileName,
    fileSize: blob.size,
    type: blob.type,
    width,
    height,
    base64: options.includeBase64 ? await readBase64(blob) : undefined,
  };
}

async function toVideo(file: File): Promise<PickedMedia> {
  const uri = addressOf(file, file.name);
  return { uri, fileName: file.name, fileSize: file.size, type: file.type, ...(await readVideo(uri)) };
}

export async function pickMedia(options: MediaOptions): Promise<PickedMedia[]> {
  const { mediaType, selectionLimit = 1, isLaunchCamera } = options;
  const files = await chooseFiles({
    accept: mediaType === 'photo' ? 'image/*' : 'video/*',
    isMultiple: selectionLimit !== 1 && !isLaunchCamera,
    fromCamera: isLaunchCamera,
  });
  const chosen = selectionLimit ? files.slice(0, selectionLimit) : files;
  return Promise.all(chosen.map((file) => (mediaType === 'photo' ? toPhoto(file, options) : toVideo(file))));
}

export async function pickDocuments({ type = '' }: DocumentOptions): Promise<PickedDocument[]> {
  const files = await chooseFiles({ accept: [type].flat().join(), isMultiple: true });
  return files.map((file) => ({
    uri: addressOf(file, file.name),
    type: file.type,
    fileSize: file.size,
    fileName: file.name,
  }));
}
