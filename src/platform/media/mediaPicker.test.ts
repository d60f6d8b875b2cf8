import { pickMedia } from './mediaPicker';

const mockPick = jest.fn();

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ assets: [mockPick()] }),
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
jest.mock('../files/files', () => ({ measureFile: async () => 5 }));
jest.mock('../device/permissions', () => ({}));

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
