import { Platform } from 'react-native';
import { sharePending } from '#/loading';
import { attempt } from '#/net/attempt';
import type { CloudInfo, NetworkDiskFile } from '#/net/contract/cloud';
import { getPlayUrl } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { cutToBytes } from '#/platform/cutToBytes';
import { openDocument } from '#/platform/files/documentViewer';
import {
  appendBase64,
  deleteFile,
  folders,
  getFileName,
  getFreeDiskSpace,
  measureFile,
  moveFile,
} from '#/platform/files/files';
import { getFileType } from '#/platform/files/fileTypes';
import { md5 } from '#/platform/files/md5';
import { saveToAlbum } from '#/platform/media/album';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { CLOUD_DOWNLOADS } from '#/utils/constants';
import { getPermissionStatus } from '#/utils/files/chooseMedia';
import { decryptHead, selectKey } from '#/utils/files/cloudParts';
import { notices } from '#/utils/notices';
import viewerTypes from '#/utils/tables/viewerTypes.json';
import { parseObj } from '#/utils/text/json';
import { fetchBase64 } from './fetchBase64';

type CloudKeys = Pick<CloudInfo, 'PrivateKey' | 'ShareKey'>;
type CloudFile = Pick<NetworkDiskFile, 'ID' | 'FileType' | 'Name' | 'Suffix' | 'Size' | 'SignURL' | 'EncodeType'>;

interface Navigation {
  isFocused(): boolean;
  push(name: 'ShortVideoPreview', params: { videoUrl: string }): void;
}

/** Free space in bytes that must remain on the phone after a download. */
const FREE_SPACE_RESERVE = 500 * 1024 ** 2;

/** Where a download goes. Another file may already have the preferred address, but none has the unique one. */
interface Target {
  preferred?: string;
  unique: string;
}

/** Moves a file to the preferred address if that is free, otherwise to the unique one. Returns the new address. */
async function moveToFree(address: string, { preferred, unique }: Target) {
  if (preferred && (await measureFile(preferred)) === undefined) {
    // Android hides the files of other apps, so a name that looks free may be refused.
    const isMoved = await moveFile(address, preferred).then(() => true, reportError);
    if (isMoved) return preferred;
  }
  await moveFile(address, unique);
  return unique;
}

const share = sharePending<string | undefined>();

/** Downloads a cloud file; undefined after an error. Equal calls share a download that the first can cancel. */
const getFetchFilePath = (keys: CloudKeys, file: CloudFile, target: Target, signal: AbortSignal) =>
  share(target.unique, async () => {
    const login = currentLogin();
    const key = selectKey(file.EncodeType, keys);
    // The download goes to a temporary file, so that a file at its target is always complete.
    const unfinished = `${target.unique}.part`;
    try {
      await deleteFile(unfinished);
      for (const address of file.SignURL.split(',')) {
        if (signal.aborted) throw new Error('cancelled');
        await appendBase64(unfinished, decryptHead(await fetchBase64(address, signal), key));
        login.expectCurrent();
      }
      if (signal.aborted) throw new Error('cancelled');
      // Some files are larger than listed, as the picker had reported too little.
      if (((await measureFile(unfinished)) ?? 0) < file.Size) throw new Error(`The file ${file.ID} is incomplete`);
      return await moveToFree(unfinished, target);
    } catch (error) {
      reportError(error);
      await deleteFile(unfinished).catch(reportError);
      return undefined;
    }
  });

/** Identifies a version of a file, even among files with equal name and size. */
const versionOf = ({ ID, SignURL }: CloudFile) => md5(new TextEncoder().encode(`${ID} ${SignURL}`));

/** Maximum length of a downloaded file's name in bytes; leaves room for the suffixes that a download adds. */
const LONGEST_NAME = 255 - '_123456.part'.length;

/** Replaces or removes what phones do not allow in a file name; returns '' if nothing is left. */
function toLocalName(name: string) {
  const allowed = name
    .split(/[/\\]/)
    .pop()!
    // Control characters, and halves of emojis that were cut off.
    .replace(/[\p{Cc}\p{Cs}]/gu, '')
    // Android's shared folders refuse these characters.
    .replace(/["*:<>?|]/g, '_');
  if (['.', '..'].includes(allowed)) return '';
  const extension = /\.\w{1,10}$/.exec(allowed)?.[0] ?? '';
  return cutToBytes(allowed.slice(0, allowed.length - extension.length), LONGEST_NAME - extension.length) + extension;
}

/** A cloud file's type for viewers: "pdf" for documents, "image/jpg" for pictures. */
export function getCloudMime({ FileType, Suffix }: Pick<CloudFile, 'FileType' | 'Suffix'>) {
  const suffix = Suffix.slice(1);
  if (FileType === 'file' || FileType === 'audio') return suffix;
  return `${FileType === 'img' ? 'image' : FileType}/${suffix}`;
}

/** The local name of a file. If renaming has removed the extension, it is added again, as iPhones need it. */
function nameOf({ FileType, Name, Suffix }: CloudFile) {
  const name = toLocalName(Name);
  // Digits alone, as in "2026.12", are no extension.
  const hasExtension = name.endsWith(Suffix) || /\.(?=\d*[a-z])\w{1,10}$/i.test(name);
  if (!name || hasExtension) return name;
  // A file uploaded without an extension has a dot and its whole name as `Suffix`: ".pdf" if it was called "pdf".
  const hadExtension = /^\.\w{1,10}$/.test(Suffix) && Suffix !== `.${name}`;
  if (!hadExtension) return name;
  // The `Suffix` of some videos is that of their preview picture.
  const isOfPreview = FileType === 'video' && getFileType(Suffix).startsWith('image/');
  return toLocalName(name + (isOfPreview ? '.mp4' : Suffix));
}

function getViewerType(file: CloudFile) {
  const types: Record<string, string> = viewerTypes;
  return types[file.FileType === 'file' ? getCloudMime(file).toLowerCase() : file.FileType] ?? '*/*';
}

async function open(file: CloudFile, address: string) {
  await openDocument(address, getViewerType(file))
    .catch(() => openDocument(address, '*/*'))
    .catch(() => notices.showError('不支持此類型文件'));
}

async function mayUseFiles() {
  const isAllowed = await getPermissionStatus().then(() => true, reportError);
  if (!isAllowed) notices.showInfo('獲取讀寫權限失敗');
  return isAllowed;
}

/** Whether so many bytes are free on the phone; if not, a toast says so. On iOS, a full phone would end the app. */
async function hasRoomFor(size: number) {
  const isEnough = (await getFreeDiskSpace()) >= size;
  if (!isEnough) notices.showInfo('沒有足夠的空間');
  return isEnough;
}

/** The target in the downloads folder: the file's own name, or the same with a part of its version. */
function targetOf(file: CloudFile, version: string) {
  const name = nameOf(file);
  const uniqueName = name.replace(/(\.[^.]*)?$/, `_${version.slice(0, 6)}$1`);
  const addressOf = (text: string) => folders.downloads + encodeURIComponent(text);
  return { preferred: addressOf(name), unique: addressOf(uniqueName) };
}

/** Identifies a saved file by its version and size, so that a copy edited since is not taken for the drive's file. */
const fingerprintOf = async (address: string, version: string) => `${version} ${await measureFile(address)}`;

async function findDownload(file: CloudFile, version: string) {
  const { preferred, unique } = targetOf(file, version);
  const fingerprints = parseObj((await appStorage.getItem(CLOUD_DOWNLOADS).catch(reportError)) ?? undefined);
  for (const address of [preferred, unique]) {
    if (fingerprints[getFileName(address)] === (await fingerprintOf(address, version))) return address;
  }
  return undefined;
}

async function download(keys: CloudKeys, file: CloudFile, version: string, signal: AbortSignal) {
  const saved = await getFetchFilePath(keys, file, targetOf(file, version), signal);
  if (!saved) return undefined;
  const entry = JSON.stringify({ [getFileName(saved)]: await fingerprintOf(saved, version) });
  await appStorage.mergeItem(CLOUD_DOWNLOADS, entry).catch(reportError);
  return saved;
}

async function loadPlayAddress(id: number) {
  const done = await attempt(async () => {
    const { URL } = expectSuccess(await getPlayUrl({ body: { id }, showError: false }));
    if (!URL) throw new Error(`The file ${id} has no play address`);
    return URL;
  }, '加載失敗，請稍後再試');
  return done?.answer;
}

/** Finds or downloads a local copy; undefined after an error, which is shown, a cancellation or the login's end. */
async function findCopy(keys: CloudKeys, file: CloudFile) {
  const login = currentLogin();
  if (!(await mayUseFiles())) return undefined;
  const tellFailure = () => login.isCurrent() && notices.showInfo('下載失敗');
  const name = nameOf(file);
  if (!name) return void tellFailure();
  const version = await versionOf(file);
  const earlier = await findDownload(file, version);
  if (earlier) return earlier;
  const unique = `${folders.opened}${version}/${encodeURIComponent(name)}`;
  if ((await measureFile(unique)) !== undefined) return unique;
  if (!(await hasRoomFor(file.Size))) return undefined;
  const { copy, isCancelled } = await notices.showCancelableWhile(async (signal) => ({
    copy: await getFetchFilePath(keys, file, { unique }, signal),
    isCancelled: signal.aborted,
  }));
  if (!copy && !isCancelled) tellFailure();
  return copy;
}

/** Number of the latest call of `previewFile`. */
let newestPreview = 0;

/** Opens a cloud file in the player or the phone's viewer, unless the user has opened something else meanwhile. */
export async function previewFile(navigation: Navigation, keys: CloudKeys, file: CloudFile) {
  const own = ++newestPreview;
  const login = currentLogin();
  const isVideo = file.FileType === 'video';
  if (isVideo) notices.showLoading();
  const address = await (isVideo ? loadPlayAddress(file.ID) : findCopy(keys, file));
  if (!address || own !== newestPreview || !login.isCurrent()) return;
  // Not only for videos: an earlier preview of one, which this call has replaced, leaves its toast.
  notices.hideLoading();
  if (!navigation.isFocused()) return;
  if (isVideo) navigation.push('ShortVideoPreview', { videoUrl: address });
  else await open(file, address);
}

/** Saves a cloud file to the downloads folder, and pictures and videos also to the album. */
export async function downloadCloudFile(keys: CloudKeys, file: CloudFile) {
  if (!(await mayUseFiles())) return;
  if (!nameOf(file)) return notices.showInfo('下載失敗');

  const isMedia = ['video', 'image', 'img'].includes(file.FileType);
  const copies = isMedia ? 2 : 1;
  if (!(await hasRoomFor(file.Size * copies + FREE_SPACE_RESERVE))) return;

  const login = currentLogin();
  const message = await notices.showCancelableWhile(async (signal) => {
    const version = await versionOf(file);
    const earlier = await findDownload(file, version);
    const saved = earlier ?? (await download(keys, file, version, signal));
    if (!saved) return signal.aborted ? '' : '下載失敗';
    try {
      // In browsers `saveToAlbum` downloads a file of any type, since users cannot open the app's folders there.
      if (isMedia || (Platform.OS === 'web' && login.isCurrent())) await saveToAlbum(saved);
    } catch (error) {
      return (error as Error).message;
    }
    if (isMedia) return '文件已保存到相册';
    return (earlier ? '文件已存在:' : '文件已保存:') + decodeURIComponent(saved.replace('file://', ''));
  });
  if (message && login.isCurrent()) notices.showInfo(message);
}
