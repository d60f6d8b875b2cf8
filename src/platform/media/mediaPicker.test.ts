import type { SaveOptions } from 'expo-image-manipulator';
import type { ImagePickerOptions } from 'expo-image-picker';
import { Platform } from 'react-native';
import { disk, Paths } from '../../../phones/fileSystem';
import { pickDocuments, pickMedia } from './mediaPicker';

const mockPickMedia = jest.fn();
beforeEach(() => mockPickMedia.mockReset());
afterEach(() => jest.restoreAllMocks());
/** On Android the package's own copying would block the app until the whole file has been copied. */
const mockPickDocuments = jest.fn(async ({ copyToCacheDirectory = true }) => {
  if (copyToCacheDirectory) throw new Error('the app is not responding');
  return { assets: [{ uri: 'content://drive/7', name: '報告.pdf', size: 6, mimeType: 'application/pdf' }] };
});

jest.mock('expo-document-picker', () => ({ getDocumentAsync: (options: object) => mockPickDocuments(options) }));

/** A video without a picture at its very beginning. */
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    addListener: (event: string, tell: () => void) => event === 'sourceLoad' && tell(),
    generateThumbnailsAsync: async (seconds: number) => (seconds ? [{}] : Promise.reject(new Error('cannot decode'))),
    release() {},
  }),
}));

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async ({ mediaTypes, shouldDownloadFromNetwork }: ImagePickerOptions) => {
    if (mediaTypes === 'videos' && !shouldDownloadFromNetwork) throw new Error('network access required');
    return { assets: [await mockPickMedia()].flat() };
  },
  UIImagePickerControllerQualityType: {},
}));
let mockBitmaps = 0;
/** A cheap phone, whose memory holds one photo: its original and its smaller copy. */
const mockBitmap = <Members extends object>(members: Members) => {
  mockBitmaps += 1;
  if (mockBitmaps > 2) throw new Error('out of memory');
  return { ...members, release: () => void (mockBitmaps -= 1) };
};
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate() {
      let newWidth: number | undefined;
      return mockBitmap({
        resize({ width }: { width: number }) {
          newWidth = width;
          return this;
        },
        renderAsync: async () =>
          mockBitmap({
            async saveAsync({ format, compress }: SaveOptions) {
              if (compress === 1) throw new Error('several times as large as the original');
              return { uri: `file:///new.${format}`, width: newWidth, height: 1 };
            },
          }),
      });
    },
  },
}));
jest.mock('../files/files', () => ({ ...jest.requireActual('../files/files'), measureFile: async () => 5 }));
jest.mock('../device/permissions', () => ({ requestPermission: async () => 'blocked' }));

const video = { uri: 'file:///cache/a.mov', width: 1920, height: 1080, duration: 4000, mimeType: 'video/quicktime' };
beforeEach(() => disk.files.set(video.uri, Buffer.alloc(0)));

const photo = { uri: 'file:///a', width: 400, height: 200, fileSize: 9 };
const JPEG = { fileName: 'a.jpg', mimeType: 'image/jpeg' };
const HEIC = { fileName: 'a.HEIC', mimeType: 'image/heic' };
const PNG = { fileName: 'a.png', mimeType: 'image/png' };
const NEW_JPEG = { fileName: 'a.jpg', type: 'image/jpeg', uri: 'file:///new.jpeg', fileSize: 5 };
const NEW_PNG = { fileName: 'a.png', type: 'image/png', uri: 'file:///new.png', fileSize: 5 };

test.each([
  ['an iPhone’s photo becomes a JPEG', HEIC, {}, NEW_JPEG],
  ['a picture from a web page becomes a JPEG', { fileName: 'a.avif', mimeType: 'image/avif' }, {}, NEW_JPEG],
  ['a photo that is too large is saved anew', JPEG, { maxWidth: 40 }, NEW_JPEG],
  ['a photo loses its coordinates', { ...JPEG, exif: { GPSLatitude: 25 } }, {}, NEW_JPEG],
  ['a WebP keeps its transparency', { fileName: 'a.webp', mimeType: 'image/webp' }, { maxWidth: 40 }, NEW_PNG],
  ['an original stays as it is', HEIC, { keepsOriginal: true }, { ...photo, fileName: 'a.HEIC', type: 'image/heic' }],
  ['a small PNG stays as it is', PNG, { maxWidth: 400 }, { ...photo, fileName: 'a.png', type: 'image/png' }],
])('%s', async (_, picked, options, expected) => {
  mockPickMedia.mockReturnValue({ ...photo, ...picked });
  expect(await pickMedia({ mediaType: 'photo', quality: 1, ...options })).toMatchObject([expected]);
});

test.each([
  ['a long price list stays wide enough to be read', 1080, 8000],
  ['a picture whose size Android cannot tell does not become huge', -1, -1],
])('%s', async (_, width, height) => {
  mockPickMedia.mockReturnValue({ ...photo, width, height });
  expect(await pickMedia({ mediaType: 'photo', maxWidth: 1000, maxHeight: 1000 })).toMatchObject([{ width: 1000 }]);
});

test('a phone holds one large photo at a time in its memory', async () => {
  mockPickMedia.mockReturnValue([photo, photo, photo]);
  await expect(pickMedia({ mediaType: 'photo', maxWidth: 40, screenshotWidth: 20 })).resolves.toHaveLength(3);
});

test('a video that an iPhone has moved to iCloud can be picked', async () => {
  mockPickMedia.mockReturnValue(video);
  await expect(pickMedia({ mediaType: 'video' })).resolves.toMatchObject([{ uri: video.uri, duration: 4000 }]);
});

test('the thumbnail is a later frame if a video has no picture at its beginning', async () => {
  mockPickMedia.mockReturnValue(video);
  const [picked] = await pickMedia({ mediaType: 'video', screenshotWidth: 320 });
  expect(picked?.screenshotPath).toBe('file:///new.jpeg');
});

const box = (type: string, content: string) => `\0\0\0${String.fromCharCode(content.length + 8)}${type}${content}`;
/** A box whose length is written with 64 bits. */
const largeBox = (type: string, content: string) =>
  `\0\0\0\x01${type}\0\0\0\0\0\0\0${String.fromCharCode(content.length + 16)}${content}`;

/** A film with its place in all notations. Its pictures contain the same characters by chance. */
function film(coordinates: string, location: string) {
  const userData = box('\xa9xyz', `${coordinates}CRSWGS_84/`) + box('loci', location);
  const movie = box('mvhd', 'x'.repeat(20)) + box('meta', `${coordinates}/`) + box('udta', userData);
  return Buffer.from(box('ftyp', 'qt  ') + largeBox('mdat', '+25.0330+121.5654/') + largeBox('moov', movie), 'latin1');
}

// Language, place, longitude, latitude, height and planet.
const TAIPEI = '\0\0\0\0\x55\xc4Taipei\0\0\0\x79\x90\xbe\0\x19\x08\x72\0\x0a\x80\0earth\0\0';
const original = film('+25.0330+121.5654+010.500', TAIPEI);

test('a video keeps the place where it was filmed if its original is wanted', async () => {
  mockPickMedia.mockReturnValue(video);
  disk.files.set(video.uri, Buffer.from(original));
  await pickMedia({ mediaType: 'video', keepsOriginal: true });
  expect(disk.files.get(video.uri)).toEqual(original);
});

// The whole file, and one that was cut off in or before its last box.
test.each([0, 3, TAIPEI.length + 8])('a video without its last %i bytes loses its place', async (missing) => {
  mockPickMedia.mockReturnValue(video);
  disk.files.set(video.uri, Buffer.from(original.subarray(0, original.length - missing)));
  await pickMedia({ mediaType: 'video' });
  const erased = film('+00.0000+000.0000+000.000', '\0'.repeat(TAIPEI.length));
  expect(disk.files.get(video.uri)).toEqual(erased.subarray(0, erased.length - missing));
});

test('a refused camera is explained in Chinese', async () => {
  await expect(pickMedia({ mediaType: 'photo', isLaunchCamera: true })).rejects.toThrow('授權失敗');
});

test("another app's document is copied, since Android grants access to it only for a short time", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  disk.files.set('content://drive/7', Buffer.from('report'));
  const [picked] = await pickDocuments({ copyTo: 'cachesDirectory' });
  expect(picked).toMatchObject({ fileName: '報告.pdf', uri: expect.stringMatching(/^file:\/\/\/cache\/.*\.pdf$/) });
  expect(String(disk.files.get(picked!.uri))).toBe('report');
  expect(disk.files.has('content://drive/7')).toBe(true);
});

test('a document that cannot be copied is explained in Chinese', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  disk.files.delete('content://drive/7');
  const pick = () => pickDocuments({ copyTo: 'cachesDirectory' });
  await expect(pick()).rejects.toThrow('訪問文件失敗');
  jest.replaceProperty(Paths, 'availableDiskSpace', 0);
  await expect(pick()).rejects.toThrow('沒有足夠的空間');
});

test('a video that cannot be copied is explained in Chinese', async () => {
  mockPickMedia.mockRejectedValue(new Error("Failed to write a file 'file:///cache/a.mp4'"));
  await expect(pickMedia({ mediaType: 'video' })).rejects.toThrow('選擇視頻失敗');
  jest.replaceProperty(Paths, 'availableDiskSpace', 0);
  await expect(pickMedia({ mediaType: 'video' })).rejects.toThrow('沒有足夠的空間');
});

test('after a cancelled copy nothing is picked, and the next picker opens when the copy has ended', async () => {
  let endCopy = (_: object) => {};
  mockPickMedia.mockReturnValueOnce(new Promise((resolve) => (endCopy = resolve))).mockReturnValue(video);
  const cancel = async (copy: () => unknown) => void copy();
  expect(await pickMedia({ mediaType: 'video', whileCopying: cancel })).toEqual([]);
  const next = pickMedia({ mediaType: 'video' });
  await new Promise(setImmediate);
  expect(mockPickMedia).toHaveBeenCalledTimes(1);
  endCopy(video);
  await expect(next).resolves.toHaveLength(1);
});

test('a user who does not wait for the copy of a document has picked nothing', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await pickDocuments({ copyTo: 'cachesDirectory', whileCopying: async () => undefined })).toEqual([]);
});
