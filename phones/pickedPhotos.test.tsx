import { Platform } from 'react-native';
import ImageCropPicker from 'react-native-image-crop-picker';
import { storage } from '#/platform/files/storage';
import { pickCroppedPhoto, pickPhotos } from '#/platform/media/cropPicker';
import { forgetWork } from '#/store/forgetWork';
import { KEY_UNSENT } from '#/utils/constants';
import { disk } from './fileSystem';

jest.mock('react-native-image-crop-picker', () => ({ openCamera: jest.fn(), openPicker: jest.fn() }));
jest.mock('#/platform/media/savePicture', () => ({
  savePicture: async (_: string, { width }: { width: number }) => ({ uri: `file:///${width}.jpg` }),
}));

const EXTERNAL = 'file:///storage/emulated/0/Android/data/com.kestrovia.kestro/';
const GALLERY = 'file:///storage/emulated/0/DCIM/small.png';
const phone = {
  android: {
    cropped: `${EXTERNAL}files/Pictures/cropped.jpg`,
    leftovers: [
      `${EXTERNAL}files/Pictures/camera.jpg`,
      `${EXTERNAL}cache/temp/original.jpg`,
      'file:///cache/react-native-image-crop-picker/cut.jpg',
    ],
    recordings: 'file:///documents/Audio/',
  },
  ios: {
    cropped: 'file:///tmp/react-native-image-crop-picker/cropped.jpg',
    leftovers: ['file:///tmp/react-native-image-crop-picker/original.jpg'],
    recordings: 'file:///documents/ExpoAudio/',
  },
}[Platform.OS as 'android' | 'ios'];

const add = (...addresses: string[]) => addresses.forEach((address) => disk.files.set(address, Buffer.from(address)));
const left = () => [...disk.files.keys()];

beforeEach(() => disk.files.clear());

test('a cropped photo moves to the app’s own folder; the picker’s others are deleted, also when none was picked', async () => {
  add(phone.cropped, ...phone.leftovers);
  // Only Android's picker returns an address.
  const path = Platform.OS === 'ios' ? phone.cropped.replace('file://', '') : phone.cropped;
  jest.mocked(ImageCropPicker.openCamera).mockResolvedValueOnce({ path } as never);
  const photo = await pickCroppedPhoto({ fromCamera: true, width: 4, height: 3 });
  expect(photo).toMatch(/^file:\/\/\/cache\/picked\/.+\.jpg$/);
  expect(left()).toEqual([photo]);
  expect(String(disk.files.get(photo))).toBe(phone.cropped);

  add(...phone.leftovers);
  jest.mocked(ImageCropPicker.openCamera).mockRejectedValueOnce({ code: 'E_PICKER_CANCELLED' });
  await expect(pickCroppedPhoto({ fromCamera: true, width: 4, height: 3 })).rejects.toThrow('cancelled');
  expect(left()).toEqual([photo]);
});

test('a photo that the picker returns where it lies in the gallery stays there, and keeps its format', async () => {
  add(GALLERY);
  jest.mocked(ImageCropPicker.openPicker).mockResolvedValueOnce([{ path: GALLERY }] as never);
  const [photo] = await pickPhotos(false, 3);
  expect(left()).toEqual([GALLERY, photo]);
  expect(photo).toMatch(/\.png$/);
});

test('only a long photo may be higher than 1000 pixels', async () => {
  add(GALLERY);
  const picked = [8000, 1333].map((height) => ({ path: GALLERY, width: 1000, height }));
  jest.mocked(ImageCropPicker.openPicker).mockResolvedValueOnce(picked as never);
  // The second photo, made smaller to a height of 1000, is 750 wide.
  expect(await pickPhotos(false, 3)).toEqual([expect.stringMatching(/picked/), expect.stringMatching(/750/)]);
});

test('signing out deletes photos and recordings, except those of another user’s unsent messages', async () => {
  const recordings = ['mine', 'theirs'].map((name) => `${phone.recordings}${name}.m4a`);
  add(...recordings, ...phone.leftovers, 'file:///cache/picked/identity.jpg', GALLERY);
  await storage.setItem(`${KEY_UNSENT}7`, recordings[0]!);
  // Messages may hold the path without its scheme.
  await storage.setItem(`${KEY_UNSENT}8`, recordings[1]!.replace('file://', ''));
  await forgetWork(7);
  expect(left()).toEqual([recordings[1], GALLERY]);
});
