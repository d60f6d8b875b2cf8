import { notices } from '#/utils/notices';
import { pickPhotos } from './pickPhotos';

let mockCode = '';
jest.mock('react-native-image-crop-picker', () => ({
  openCamera: async () => Promise.reject(Object.assign(new Error('in English'), { code: mockCode })),
}));
jest.mock('#/platform/media/mediaPicker', () => ({}));
jest.mock('#/platform/device/permissions', () => ({}));

test.each([
  ['E_NO_CAMERA_PERMISSION', ['授權失敗']],
  ['E_NO_IMAGE_DATA_FOUND', ['選擇圖片出錯']],
  ['E_PICKER_CANCELLED', []],
])('when picking a photo to crop ends with %s, the user is told %j', async (code, shown) => {
  mockCode = code;
  const showInfo = jest.spyOn(notices, 'showInfo').mockClear();
  const request = { fromCamera: true, isMultiple: false, most: 1, useCrop: true, width: 4, height: 3 };
  await expect(pickPhotos(request)).rejects.toThrow();
  expect(showInfo.mock.calls.flat()).toEqual(shown);
});
