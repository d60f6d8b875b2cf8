import { randomUUID } from 'expo-crypto';
import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker';
import { createVideoPlayer } from 'expo-video';
import { Platform } from 'react-native';
import { copyFile, folders, getFileName, measureFile } from '../files/files';
import { requestPermission } from '../device/permissions';

export interface MediaOptions {
  mediaType: 'photo' | 'video';
  /** Takes a new photo or video instead of opening the library. */
  isLaunchCamera?: boolean;
  /** 0 for any number; one by default. */
  selectionLimit?: number;
  /** From 0 to 1. */
  quality?: number;
  videoQuality?: 'low' | 'medium' | 'high';
  /** Larger photos come back shrunk to fit. */
  maxWidth?: number;
  maxHeight?: number;
  /** Adds a small picture of each item, so many pixels wide. */
  screenshotWidth?: number;
  /** Adds the picture's Base64 text. */
  includeBase64?: boolean;
}

export interface PickedMedia {
  uri: string;
  fileName: string;
  fileSize: number;
  /** The MIME type. */
  type: string;
  width: number;
  height: number;
  /** Of a video, in milliseconds. */
  duration?: number;
  base64?: string;
  /** The small picture of a photo. */
  thumb?: string;
  /** The small picture of a video. */
  screenshotPath?: string;
  screenshotWidth?: number;
  screenshotHeight?: number;
}

export interface DocumentOptions {
  /** MIME types; any file by default. */
  type?: string | string[];
  /** Android lends other apps' files for a moment only; a copy stays. */
  copyTo?: 'cachesDirectory';
  /** Called before the copying, which takes its time with large files. */
  onCopy?: () => void;
  /** Several files by default. */
  multiple?: boolean;
}

export interface PickedDocument {
  uri: string;
  type: string;
  fileSize: number;
  fileName: string;
}

const videoQualities = {
  low: UIImagePickerControllerQualityType.Low,
  medium: UIImagePickerControllerQualityType.Medium,
  high: UIImagePickerControllerQualityType.High,
};

/** The format of iPhones' photos, and of some Android phones': browsers and the chats do not take it. */
const isHeif = ({ mimeType = '' }: ImagePickerAsset) => /hei[cf]/i.test(mimeType);

async function shrink(asset: ImagePickerAsset, { maxWidth = Infinity, maxHeight = Infinity, quality }: MediaOptions) {
  const scale = Math.min(1, maxWidth / asset.width, maxHeight / asset.height);
  if (scale === 1 && !isHeif(asset)) return asset;
  const picture = await ImageManipulator.manipulate(asset.uri)
    .resize({ width: asset.width * scale })
    .renderAsync();
  const small = await picture.saveAsync({ compress: quality, format: SaveFormat.JPEG, base64: !!asset.base64 });
  const fileName = asset.fileName?.replace(/\.\w+$/, '.jpg');
  return { ...asset, ...small, fileName, fileSize: await measureFile(small.uri), mimeType: 'image/jpeg' };
}

/** The first picture of a video, as a file. */
export async function makeVideoThumbnail(address: string) {
  const player = createVideoPlayer(address);
  try {
    // Until then an iPhone gives no pictures.
    await new Promise<void>((resolve, reject) => {
      player.addListener('sourceLoad', () => resolve());
      player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
    });
    const [still] = await player.generateThumbnailsAsync(0);
    if (!still) throw new Error('The video has no picture.');
    const picture = await ImageManipulator.manipulate(still).renderAsync();
    const { uri: path, width, height } = await picture.saveAsync({ format: SaveFormat.JPEG });
    return { path, width, height };
  } finally {
    player.release();
  }
}

async function makeThumbnail({ uri }: ImagePickerAsset, isPhoto: boolean, width?: number) {
  if (!width) return undefined;
  const source = isPhoto ? uri : (await makeVideoThumbnail(uri)).path;
  const picture = await ImageManipulator.manipulate(source).resize({ width }).renderAsync();
  const { uri: path, height } = await picture.saveAsync({ format: SaveFormat.JPEG });
  return isPhoto ? { thumb: path } : { screenshotPath: path, screenshotWidth: width, screenshotHeight: height };
}

/** The picked items in the picker's order; none when the user gave up. Fails with the picker's own message. */
export async function pickMedia(options: MediaOptions): Promise<PickedMedia[]> {
  const isPhoto = options.mediaType === 'photo';
  // The library opens the camera only with the permission already granted.
  if (options.isLaunchCamera) await requestPermission('camera');
  const settings: ImagePickerOptions = {
    mediaTypes: isPhoto ? 'images' : 'videos',
    quality: options.quality,
    videoQuality: options.videoQuality && videoQualities[options.videoQuality],
    base64: options.includeBase64,
    allowsMultipleSelection: options.selectionLimit !== undefined && options.selectionLimit !== 1,
    selectionLimit: options.selectionLimit,
  };
  const { assets } = await (options.isLaunchCamera ? launchCameraAsync(settings) : launchImageLibraryAsync(settings));
  const toMedia = async (asset: ImagePickerAsset): Promise<PickedMedia> => {
    const item = isPhoto ? await shrink(asset, options) : asset;
    return {
      uri: item.uri,
      fileName: item.fileName ?? getFileName(item.uri),
      fileSize: item.fileSize ?? 0,
      type: item.mimeType ?? (isPhoto ? 'image/jpeg' : 'video/mp4'),
      width: item.width,
      height: item.height,
      duration: item.duration ?? undefined,
      base64: item.base64 ?? undefined,
      ...(await makeThumbnail(asset, isPhoto, options.screenshotWidth)),
    };
  };
  return Promise.all((assets ?? []).map(toMedia));
}

async function copyToCache({ uri, name }: DocumentPickerAsset) {
  const copy = `${folders.cache}picked/${randomUUID()}${/\.\w+$/.exec(name)?.[0] ?? ''}`;
  await copyFile(uri, copy);
  return copy;
}

/** None when the user gave up. */
export async function pickDocuments({
  type,
  copyTo,
  onCopy,
  multiple = true,
}: DocumentOptions): Promise<PickedDocument[]> {
  // Android's picker would hold up the whole app while it copies; an iPhone's gives copies anyway.
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: false, multiple });
  const needsCopies = copyTo && assets && Platform.OS === 'android';
  if (needsCopies) onCopy?.();
  const addresses = needsCopies ? await Promise.all(assets.map(copyToCache)) : undefined;
  return (assets ?? []).map((asset, at) => ({
    uri: addresses?.[at] ?? asset.uri,
    type: asset.mimeType ?? '',
    fileSize: asset.size ?? 0,
    fileName: asset.name,
  }));
}
