import type { SaveOptions } from 'expo-image-manipulator';
import type { ImagePickerOptions } from 'expo-image-picker';
import { Platform } from 'react-native';
import { disk, Paths } from '../../../phones/fileSystem';
import { pickDocuments, pickMedia } from './mediaPicker';

const mockPick = jest.fn();
beforeEach(() => mockPick.mockReset());
/** Copying would block the app on Android until the whole file has been copied. */
const mockOpenPicker = jest.fn(async ({ copyToCacheDirectory = true }) => {
  if (copyToCacheDirectory) throw new Error('the app is not responding');
  return { assets: [{ uri: 'content://drive/7', name: '報告.pdf', size: 6, mimeType: 'application/pdf' }] };
});

jest.mock('expo-document-picker', () => ({ getDocumentAsync: (options: object) => mockOpenPicker(options) }));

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
    return { assets: [await mockPick()].flat() };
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
    manipulate: () =>
      mockBitmap({
        resize({ width }: { width: number }) {
          return { renderAsync: () => this.renderAsync(width) };
        },
        renderAsync: async (width?: number) =>
          mockBitmap({
            async saveAsync({ format, compress }: SaveOptions) {
              if (compress === 1) throw new Error('several times as large as the original');
              return { uri: `file:///new.${format}`, width, height: 1 };
            },
          }),
      }),
  },
}));
jest.mock('../files/files', () => ({ ...jest.requireActual('../files/files'), measureFile: async () => 5 }));
jest.mock('../device/permissions', () => ({ requestPermission: async () => 'blocked' }));

const video = { uri: 'file:///cache/a.mov', width: 1920, height: 1080, duration: 4000, mimeType: 'video/quicktime' };
beforeEach(() => disk.files.set(video.uri, Buffer.alloc(0)));

const photo = { uri: 'file:///a', width: 400, height: 200, fileSize: 9 };

test.each([
  ['an iPhone’s photo becomes a JPEG', 'IMG_1.HEIC', 'image/heic', {}, 'IMG_1.jpg', 'file:///new.jpeg'],
  ['a picture from a web page becomes a JPEG', 'a.avif', 'image/avif', {}, 'a.jpg', 'file:///new.jpeg'],
  ['a photo that is too large becomes a JPEG', 'a.jpg', 'image/jpeg', { maxWidth: 40 }, 'a.jpg', 'file:///new.jpeg'],
  ['a photo that has to stay as it is does', 'a.HEIC', 'image/heic', { keepsOriginal: true }, 'a.HEIC', 'file:///a'],
  ['a picture that may be transparent stays so', 'a.webp', 'image/webp', { maxWidth: 40 }, 'a.png', 'file:///new.png'],
  ['a photo loses its coordinates', 'a.jpg', 'image/jpeg', { exif: { GPSLatitude: 25 } }, 'a.jpg', 'file:///new.jpeg'],
  ['any other picture stays as it is', 'a.png', 'image/png', { maxWidth: 400 }, 'a.png', 'file:///a'],
])('%s', async (_, picked, mimeType, limits, fileName, uri) => {
  mockPick.mockReturnValue({ ...photo, fileName: picked, mimeType, ...limits });
  const type = uri === photo.uri ? mimeType : uri.replace('file:///new.', 'image/');
  const fileSize = uri === photo.uri ? photo.fileSize : 5;
  expect(await pickMedia({ mediaType: 'photo', quality: 1, ...limits })).toMatchObject([
    { fileName, uri, type, fileSize },
  ]);
});

test.each([
  ['a long price list stays wide enough to be read', 1080, 8000],
  ['a picture whose size Android cannot tell does not become huge', -1, -1],
])('%s', async (_, width, height) => {
  mockPick.mockReturnValue({ ...photo, width, height });
  expect(await pickMedia({ mediaType: 'photo', maxWidth: 1000, maxHeight: 1000 })).toMatchObject([{ width: 1000 }]);
});

test('a phone holds one large photo at a time in its memory', async () => {
  mockPick.mockReturnValue([photo, photo, photo]);
  await expect(pickMedia({ mediaType: 'photo', maxWidth: 40, screenshotWidth: 20 })).resolves.toHaveLength(3);
});

test('a video that an iPhone has moved to iCloud can be picked', async () => {
  mockPick.mockReturnValue(video);
  await expect(pickMedia({ mediaType: 'video' })).resolves.toMatchObject([{ uri: video.uri, duration: 4000 }]);
});

test('a video without a picture at its beginning has one from later', async () => {
  mockPick.mockReturnValue(video);
  const [picked] = await pickMedia({ mediaType: 'video', screenshotWidth: 320 });
  expect(picked?.screenshotPath).toBe('file:///new.jpeg');
});

test('a video does not tell where it was filmed, unless it goes to its own user', async () => {
  const box = (type: string, ...content: string[]) => {
    const body = content.join('');
    return String.fromCharCode(0, 0, 0, body.length + 8) + type + body;
  };
  /** A box whose length is written with 64 bits. */
  const largeBox = (type: string, ...content: string[]) => {
    const body = content.join('');
    return `\0\0\0\x01${type}\0\0\0\0\0\0\0${String.fromCharCode(body.length + 16)}${body}`;
  };
  const film = (place: string, location: string) =>
    Buffer.from(
      box('ftyp', 'qt  ') +
        largeBox('mdat', '+25.0330+121.5654/') +
        largeBox(
          'moov',
          box('mvhd', 'x'.repeat(20)),
          box('meta', place, '/'),
          box('udta', box('\xa9xyz', place, 'CRSWGS_84/'), box('loci', location)),
        ),
      'latin1',
    );
  mockPick.mockReturnValue(video);
  const location = '\0\0\0\0\x55\xc4Taipei\0\0\0\x79\x90\xbe\0\x19\x08\x72\0\x0a\x80\0earth\0\0';
  const original = film('+25.0330+121.5654+010.500', location);
  disk.files.set(video.uri, Buffer.from(original));
  await pickMedia({ mediaType: 'video', keepsOriginal: true });
  expect(disk.files.get(video.uri)).toEqual(original);
  const erased = film('+00.0000+000.0000+000.000', '\0'.repeat(location.length));
  // The whole file, and one that was cut off in or before its last box.
  for (const missing of [0, 3, location.length + 8]) {
    disk.files.set(video.uri, Buffer.from(original.subarray(0, original.length - missing)));
    await pickMedia({ mediaType: 'video' });
    expect(disk.files.get(video.uri)).toEqual(erased.subarray(0, erased.length - missing));
  }
});

test('a refused camera says so in the language of the app', async () => {
  await expect(pickMedia({ mediaType: 'photo', isLaunchCamera: true })).rejects.toThrow('授權失敗');
});

test("another app's document is copied, for Android lends it for a moment only", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  disk.files.set('content://drive/7', Buffer.from('report'));
  const [picked] = await pickDocuments({ copyTo: 'cachesDirectory' });
  expect(picked).toMatchObject({ fileName: '報告.pdf', uri: expect.stringMatching(/^file:\/\/\/cache\/.*\.pdf$/) });
  expect(String(disk.files.get(picked!.uri))).toBe('report');
  expect(disk.files.has('content://drive/7')).toBe(true);
});

test('a file that could not be copied is explained in the language of the app', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const pick = () => pickDocuments({ copyTo: 'cachesDirectory' });
  disk.files.delete('content://drive/7');
  await expect(pick()).rejects.toThrow('訪問文件失敗');
  mockPick.mockImplementation(() => {
    throw new Error("Failed to write a file 'file:///cache/a.mp4'");
  });
  await expect(pickMedia({ mediaType: 'video' })).rejects.toThrow('選擇視頻失敗');

  jest.replaceProperty(Paths, 'availableDiskSpace', 0);
  await expect(pick()).rejects.toThrow('沒有足夠的空間');
  await expect(pickMedia({ mediaType: 'video' })).rejects.toThrow('沒有足夠的空間');
});

test('whoever does not want to wait for a long copy picks nothing, and may pick again after it', async () => {
  let copied = (_: object) => {};
  mockPick.mockReturnValueOnce(new Promise((resolve) => (copied = resolve))).mockReturnValue(video);
  const whileCopying = async (work: () => unknown) => void work();
  expect(await pickMedia({ mediaType: 'video', whileCopying })).toEqual([]);
  const next = pickMedia({ mediaType: 'video' });
  await new Promise(setImmediate);
  expect(mockPick).toHaveBeenCalledTimes(1);
  copied(video);
  await expect(next).resolves.toHaveLength(1);
  expect(await pickDocuments({ copyTo: 'cachesDirectory', whileCopying: async () => undefined })).toEqual([]);
});
