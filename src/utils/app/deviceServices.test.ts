import { openAppSettings } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import type { Permission, PermissionStatus } from '#/platform/device/permissions';
import { killApp } from '#/platform/lifecycle/killApp';
import { notices } from '../notices';
import {
  checkCamera,
  checkLibrary,
  onCheckNotificationEnabled,
  onNetWorkErrorTipsToSetting,
  requestLibrary,
  requestMicrophonePermission,
  toRequestCameraPermissions,
} from './deviceServices';

let mockStatuses: Partial<Record<Permission, PermissionStatus>>;
const mockRequest = jest.fn();

jest.mock('#/platform/device/device', () => ({ device: { os: 'android' } }));
jest.mock('#/platform/device/permissions', () => ({
  checkPermission: async (permission: Permission) => mockStatuses[permission] ?? 'unavailable',
  requestPermission: async (permission: Permission) => mockRequest(permission),
}));

const setPhone = (os: typeof device.os, statuses: typeof mockStatuses) => {
  device.os = os;
  mockStatuses = statuses;
};

beforeEach(() => {
  mockRequest.mockReset();
  notices.alert = jest.fn();
});

test.each([
  [checkCamera, 'ios', { camera: 'granted', readExternalStorage: 'denied' }, true],
  [checkCamera, 'android', { camera: 'granted', readExternalStorage: 'denied' }, false],
  [checkCamera, 'android', { camera: 'granted' }, true],
  [checkCamera, 'ios', { camera: 'limited' }, false],
  [checkLibrary, 'ios', { photoLibrary: 'limited', addToPhotoLibrary: 'granted' }, false],
  [checkLibrary, 'android', { readExternalStorage: 'granted' }, true],
  [onCheckNotificationEnabled, 'android', { notifications: 'denied' }, false],
  [onCheckNotificationEnabled, 'ios', { notifications: 'granted' }, true],
] as const)('%p on %s with %j: %s', async (check, os, statuses, expected) => {
  setPhone(os, statuses);
  expect(await check()).toBe(expected);
});

test('the album is asked for reading, then for saving', async () => {
  setPhone('ios', {});
  mockRequest.mockReturnValueOnce('granted').mockReturnValueOnce('blocked');
  expect(await requestLibrary()).toEqual({ status1: 'granted', status2: 'blocked' });
  expect(mockRequest.mock.calls).toEqual([['photoLibrary'], ['addToPhotoLibrary']]);
});

test('the camera opens once it is allowed; a refusal leads to the settings', async () => {
  setPhone('ios', { camera: 'denied' });
  const callback = jest.fn();
  mockRequest.mockReturnValueOnce('blocked').mockReturnValueOnce('granted');
  await toRequestCameraPermissions({ callback });
  expect(jest.mocked(notices.alert).mock.lastCall?.[1]).toBe('相機權限已被妳拒絕，請去設置打開');
  expect(callback).not.toHaveBeenCalled();
  await toRequestCameraPermissions({ callback });
  expect(callback).toHaveBeenCalledTimes(1);
  setPhone('ios', { camera: 'granted' });
  await toRequestCameraPermissions({ callback });
  expect(callback).toHaveBeenCalledTimes(2);
});

test('a microphone that is not allowed yet is asked for', async () => {
  setPhone('ios', { recordAudio: 'granted' });
  expect(await requestMicrophonePermission()).toBe(true);
  setPhone('ios', { recordAudio: 'denied' });
  mockRequest.mockReturnValueOnce('granted').mockReturnValueOnce('blocked');
  expect([await requestMicrophonePermission(), await requestMicrophonePermission()]).toEqual([true, false]);
  expect(mockRequest.mock.calls).toEqual([['recordAudio'], ['recordAudio']]);
});

test.each([
  ['ios', '取消', undefined],
  ['android', '關閉應用', killApp.exit],
] as const)('without a network %s offers %s and the settings', (os, label, action) => {
  setPhone(os, {});
  onNetWorkErrorTipsToSetting();
  const offers = jest.mocked(notices.alert).mock.lastCall?.[2]?.flatMap(({ text, onPress }) => [text, onPress]);
  expect(offers).toEqual([label, action, '前往設置', openAppSettings]);
});
