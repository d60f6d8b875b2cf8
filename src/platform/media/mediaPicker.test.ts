import type { ImagePickerOptions } from 'expo-image-picker';
import { Platform } from 'react-native';
import { disk, Paths } from '../../../phones/fileSystem';
import { pickDocuments, pickMedia } from './mediaPicker';

const mockPick = jest.fn();
/** Copying would block the app on Android until the whole file has been copied. */
const mockOpenPicker = jest.fn(async ({ copyToCacheDirectory = true }) => {
  if (copyToCacheDirectory) throw new Error('the app is not responding');
  return { assets: [{ uri: 'content://drive/7', name: '報告.pdf', size: 6, mimeType: 'application/pdf' }] };
});

jest.mock('expo-document-picker', () => ({ getDocumentAsync: (options: object) => mockOpenPicker(options) }));

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async ({ mediaTypes, shouldDownloadFromNetwork }: ImagePickerOptions) => {
    if (mediaTypes === 'videos' && !shouldDownloadFromNetwork) throw new Error('network access required');
    return { assets: [mockPick()].flat() };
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
        resize: ({ width }: { width: number }) => ({
          renderAsync: async () =>
            mockBitmap({
              saveAsync: async ({ format }: { format: string }) => ({ uri: `file:///new.${format}`, width, height: 1 }),
            }),
        }),
      }),
  },
}));
jest.mock('../files/files', () => ({ ...jest.requireActual('../files/files'), measureFile: async () => 5 }));
jest.mock('../device/permissions', () => ({ requestPermission: async () => 'blocked' }));

const photo = { uri: 'file:///a', width: 400, height: 200, fileSize: 9 };

test.each([
  ['an iPhone’s photo becomes a JPEG', 'IMG_1.HEIC', 'image/heic', {}, 'IMG_1.jpg', 'file:///new.jpeg'],
  ['so does a photo that is too large', 'a.jpg', 'image/jpeg', { maxWidth: 40 }, 'a.jpg', 'file:///new.jpeg'],
  ['one that may be transparent stays so', 'a.webp', 'image/webp', { maxWidth: 40 }, 'a.png', 'file:///new.png'],
  ['any other stays as it is', 'a.png', 'image/png', { maxWidth: 400 }, 'a.png', 'file:///a'],
])('%s', async (_, picked, mimeType, limits, fileName, uri) => {
  mockPick.mockReturnValue({ ...photo, fileName: picked, mimeType });
  const type = fileName.endsWith('png') ? 'image/png' : 'image/jpeg';
  const fileSize = uri === photo.uri ? photo.fileSize : 5;
  expect(await pickMedia({ mediaType: 'photo', quality: 1, ...limits })).toMatchObject([
    { fileName, uri, type, fileSize },
  ]);
});

test('a phone holds one large photo at a time in its memory', async () => {
  mockPick.mockReturnValue([photo, photo, photo]);
  await expect(pickMedia({ mediaType: 'photo', maxWidth: 40, screenshotWidth: 20 })).resolves.toHaveLength(3);
});

test('a video that an iPhone has moved to iCloud can be picked', async () => {
  const video = { uri: 'file:///a.mov', width: 1920, height: 1080, duration: 4000, mimeType: 'video/quicktime' };
  mockPick.mockReturnValue(video);
  await expect(pickMedia({ mediaType: 'video' })).resolves.toMatchObject([{ uri: video.uri, duration: 4000 }]);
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

test('whoever does not want to wait for a long copy picks nothing', async () => {
  const whileCopying = async () => undefined;
  expect(await pickMedia({ mediaType: 'video', whileCopying })).toEqual([]);
  expect(await pickDocuments({ copyTo: 'cachesDirectory', whileCopying })).toEqual([]);
});
