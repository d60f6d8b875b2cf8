import type { ImagePickerOptions } from 'expo-image-picker';
import { Platform } from 'react-native';
import { disk } from '../../../phones/fileSystem';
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
    return { assets: [mockPick()] };
  },
  UIImagePickerControllerQualityType: {},
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      resize: ({ width }: { width: number }) => ({
        renderAsync: async () => ({ saveAsync: async () => ({ uri: 'file:///new.jpg', width, height: width / 2 }) }),
      }),
    }),
  },
}));
jest.mock('../files/files', () => ({ ...jest.requireActual('../files/files'), measureFile: async () => 5 }));
jest.mock('../device/permissions', () => ({ requestPermission: async () => 'blocked' }));

const photo = { uri: 'file:///a', width: 400, height: 200, fileSize: 9 };

test.each([
  ['an iPhone’s photo becomes a JPEG', { fileName: 'IMG_1.HEIC', mimeType: 'image/heic' }, {}, 'IMG_1.jpg', 400],
  ['a photo that is too large does too', { fileName: 'a.png', mimeType: 'image/png' }, { maxWidth: 40 }, 'a.jpg', 40],
  ['any other stays as it is', { fileName: 'a.png', mimeType: 'image/png' }, { maxWidth: 400 }, 'a.png', 400],
])('%s', async (_, about, limits, fileName, width) => {
  mockPick.mockReturnValue({ ...photo, ...about });
  const [picked] = await pickMedia({ mediaType: 'photo', quality: 1, ...limits });
  const type = fileName.endsWith('png') ? 'image/png' : 'image/jpeg';
  expect(picked).toMatchObject({ fileName, width, type, fileSize: type === 'image/png' ? 9 : 5 });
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
  const onCopy = jest.fn();
  const [picked] = await pickDocuments({ copyTo: 'cachesDirectory', onCopy });
  expect(picked).toMatchObject({ fileName: '報告.pdf', uri: expect.stringMatching(/^file:\/\/\/cache\/.*\.pdf$/) });
  expect(String(disk.files.get(picked!.uri))).toBe('report');
  expect(disk.files.has('content://drive/7')).toBe(true);
  expect(onCopy).toHaveBeenCalledTimes(1);
});
