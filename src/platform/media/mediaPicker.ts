import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker';
import { createVideoPlayer } from 'expo-video';
import { Platform } from 'react-native';
import { requestPermission } from '../device/permissions';
import { copyFile, folders, getFileName, getFreeDiskSpace, measureFile } from '../files/files';
import { randomUUID } from '../files/randomUUID';
import { reportError } from '../reportError';
import { erasePlace } from './erasePlace';
import { savePicture } from './savePicture';
import { scaleOfPhoto } from './scaleOfPhoto';
import { unreadable } from './unreadable';

interface PickOptions {
  /**
   * Wraps the work of a phone's picker, which copies the picked files or downloads them first and may take minutes.
   * Resolves with undefined when the user does not want to wait.
   */
  whileCopying?: <Result>(work: () => Promise<Result>) => Promise<Result | undefined>;
}

export interface MediaOptions extends PickOptions {
  mediaType: 'photo' | 'video';
  /** Opens the camera instead of the media library. */
  isLaunchCamera?: boolean;
  /** Maximum number of files; 0 for any number. Defaults to one. */
  selectionLimit?: number;
  /** JPEG quality from 0 to 1 of photos that have to be saved anew. */
  quality?: number;
  videoQuality?: 'low' | 'medium' | 'high';
  /** Maximum size in pixels; larger photos are scaled down. Long ones may be higher. */
  maxWidth?: number;
  maxHeight?: number;
  /** Adds a thumbnail of this width in pixels to each item. */
  screenshotWidth?: number;
  includeBase64?: boolean;
  /**
   * Phones only: leaves the files as they are. By default, the place where they were taken is removed, and photos in
   * uncommon formats become JPEGs, which do not contain the date either.
   */
  keepsOriginal?: boolean;
}

export interface PickedMedia {
  uri: string;
  fileName: string;
  fileSize: number;
  /** MIME type of the file. */
  type: string;
  width: number;
  height: number;
  /** Length of a video in milliseconds. */
  duration?: number;
  base64?: string;
  /** Address of a photo's thumbnail. */
  thumb?: string;
  /** Address of a video's thumbnail. */
  screenshotPath?: string;
  screenshotWidth?: number;
  screenshotHeight?: number;
}

export interface DocumentOptions extends PickOptions {
  /** Accepted MIME types; defaults to all. */
  type?: string | string[];
  /** Copies the files to the app's cache, since Android grants access to other apps' files only for a short time. */
  copyTo?: 'cachesDirectory';
  /** Whether several files can be picked; defaults to true. */
  multiple?: boolean;
}

export interface PickedDocument {
  uri: string;
  type: string;
  fileSize: number;
  fileName: string;
}

const VIDEO_QUALITIES = {
  low: UIImagePickerControllerQualityType.Low,
  medium: UIImagePickerControllerQualityType.Medium,
  high: UIImagePickerControllerQualityType.High,
};

/**
 * Whether browsers or the chat service refuse a picture's format: HEIF from iPhones and some Android phones, AVIF from
 * web pages, or raw photos.
 */
const isUncommon = ({ mimeType }: ImagePickerAsset) => !!mimeType && !/jpe?g|png|gif|webp/i.test(mimeType);

/** The format for copies of a picture: a JPEG would turn transparent parts black. */
const formatOf = ({ mimeType = '' }: ImagePickerAsset) =>
  /png|webp|gif/i.test(mimeType) ? SaveFormat.PNG : SaveFormat.JPEG;

/** The maximum JPEG quality of photos. A higher one looks the same, but makes files several times as large. */
const BEST_QUALITY = 0.9;

/**
 * Saves a new copy of a photo that is too large, has an uncommon format, contains the place where it was taken or comes
 * from the camera. Other photos stay as they are.
 */
async function convert(asset: ImagePickerAsset, { quality = 1, isLaunchCamera, maxWidth, maxHeight }: MediaOptions) {
  const scale = scaleOfPhoto(asset, { maxWidth, maxHeight });
  // Photos from the camera are always saved anew, since iPhones return them at the highest quality.
  if (scale === 1 && !isUncommon(asset) && !isLaunchCamera && !asset.exif?.GPSLatitude) return asset;
  const format = formatOf(asset);
  const compress = Math.min(quality, BEST_QUALITY);
  const options = { width: asset.width * scale, compress, format, base64: !!asset.base64 };
  const small = await savePicture(asset.uri, options);
  const fileName = asset.fileName?.replace(/\.\w+$/, format === SaveFormat.PNG ? '.png' : '.jpg');
  return { ...asset, ...small, fileName, fileSize: await measureFile(small.uri), mimeType: `image/${format}` };
}

/** Saves a frame from the beginning of a video as a picture file. */
export async function makeVideoThumbnail(address: string) {
  const player = createVideoPlayer(address);
  try {
    // iPhones create no thumbnails before the video is ready.
    await new Promise<void>((resolve, reject) => {
      player.addListener('sourceLoad', () => resolve());
      player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
    });
    // Screen recordings and cut videos may have no picture at the very beginning.
    const [still] = await player.generateThumbnailsAsync(0).catch(() => player.generateThumbnailsAsync(1));
    if (!still) throw new Error('The video has no picture.');
    const { uri: path, width, height } = await savePicture(still);
    return { path, width, height };
  } finally {
    player.release();
  }
}

async function makeThumbnail(asset: ImagePickerAsset, isPhoto: boolean, width?: number) {
  if (!width) return undefined;
  const source = isPhoto ? asset.uri : (await makeVideoThumbnail(asset.uri)).path;
  const { uri: path, height } = await savePicture(source, { width, format: formatOf(asset) });
  return isPhoto ? { thumb: path } : { screenshotPath: path, screenshotWidth: width, screenshotHeight: height };
}

async function toMedia(asset: ImagePickerAsset, options: MediaOptions): Promise<PickedMedia> {
  const isPhoto = options.mediaType === 'photo';
  let item = asset;
  if (!options.keepsOriginal) {
    if (isPhoto) item = await convert(asset, options);
    else erasePlace(asset.uri);
  }
  return {
    uri: item.uri,
    fileName: item.fileName ?? getFileName(item.uri),
    // Android does not report the size of files that are stored in a cloud.
    fileSize: item.fileSize ?? (await measureFile(item.uri)) ?? 0,
    type: item.mimeType ?? (isPhoto ? 'image/jpeg' : 'video/mp4'),
    width: item.width,
    height: item.height,
    duration: item.duration ?? undefined,
    base64: item.base64 ?? undefined,
    ...(await makeThumbnail(asset, isPhoto, options.screenshotWidth).catch(reportError)),
  };
}

/** Free space in bytes below which a phone counts as full. */
const LITTLE_SPACE = 100 * 1024 ** 2;

/** Explains to the user why a picked file of `size` bytes could not be copied or read. */
const explain = async (kind: keyof typeof unreadable, size = 0) =>
  (await getFreeDiskSpace()) < Math.max(size, LITTLE_SPACE) ? new Error('沒有足夠的空間') : unreadable[kind]();

async function openPicker(options: MediaOptions) {
  const settings: ImagePickerOptions = {
    mediaTypes: options.mediaType === 'photo' ? 'images' : 'videos',
    exif: options.mediaType === 'photo' && !options.keepsOriginal,
    videoQuality: options.videoQuality && VIDEO_QUALITIES[options.videoQuality],
    base64: options.includeBase64,
    allowsMultipleSelection: (options.selectionLimit ?? 1) !== 1,
    selectionLimit: options.selectionLimit,
    // Numbers the files as they are picked. Without this, neither system promises to keep that order.
    orderedSelection: true,
    // Without this, iPhones refuse videos that are stored in iCloud only.
    shouldDownloadFromNetwork: true,
  };
  const media: PickedMedia[] = [];
  try {
    const { assets } = await (options.isLaunchCamera ? launchCameraAsync(settings) : launchImageLibraryAsync(settings));
    // Photos are processed one by one, as several large ones at once would not fit into the memory of a cheap phone.
    for (const asset of assets ?? []) media.push(await toMedia(asset, options));
  } catch {
    throw await explain(options.mediaType);
  }
  return media;
}

/** The last picker, if it still copies files after the user has cancelled. Until it ends, Android opens no other. */
let abandoned: Promise<unknown> | undefined;

/** The picked items in the picker's order; empty when the user cancels. Rejects with a message for the user. */
export async function pickMedia({ whileCopying = (work) => work(), ...options }: MediaOptions): Promise<PickedMedia[]> {
  // The library opens the camera only if the permission was granted beforehand, and its own message is English.
  if (options.isLaunchCamera && (await requestPermission('camera')) !== 'granted') throw new Error('授權失敗');
  if (abandoned) await whileCopying(async () => abandoned);
  // It is set until the copying has ended, so the user did not want to wait.
  if (abandoned) return [];
  const picking = openPicker(options);
  const picked = await whileCopying(() => picking);
  if (!picked) abandoned = picking.catch(reportError).finally(() => (abandoned = undefined));
  return picked ?? [];
}

async function copyToCache({ uri, name, size }: DocumentPickerAsset) {
  const copy = `${folders.cache}picked/${randomUUID()}${/\.\w+$/.exec(name)?.[0] ?? ''}`;
  await copyFile(uri, copy).catch(async () => {
    throw await explain('document', size);
  });
  return copy;
}

/** Lets the user pick documents; resolves with none when the user cancels. */
export async function pickDocuments(options: DocumentOptions): Promise<PickedDocument[]> {
  const { type, copyTo, whileCopying = (work) => work(), multiple = true } = options;
  // The picker's own copying would block the whole app on Android; on iPhones it always provides copies.
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: false, multiple });
  if (!assets) return [];
  const needsCopies = copyTo && Platform.OS === 'android';
  const addresses = needsCopies
    ? await whileCopying(() => Promise.all(assets.map(copyToCache)))
    : assets.map(({ uri }) => uri);
  if (!addresses) return [];
  return assets.map((asset, index) => ({
    uri: addresses[index]!,
    type: asset.mimeType ?? '',
    fileSize: asset.size ?? 0,
    fileName: asset.name,
  }));
}
