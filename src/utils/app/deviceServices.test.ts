import { device } from '#/platform/device/device';
import type { Permission, PermissionStatus } from '#/platform/device/permissions';
import { notices } from '../notices';
import { checkCamera, requestMicrophonePermission, toRequestCameraPermissions } from './deviceServices';

const mockStatuses: Partial<Record<Permission, PermissionStatus>> = {};
const mockRequest = jest.fn();

jest.mock('#/platform/device/device', () => ({ device: { os: 'android' } }));
jest.mock('#/platform/device/permissions', () => ({
  checkPermission: async (permission: Permission) => mockStatuses[permission] ?? 'unavailable',
  requestPermission: async (permission: Permission) => mockRequest(permission),
}));

const on = (os: typeof device.os, statuses: typeof mockStatuses) => {
  device.os = os;
  Object.keys(mockStatuses).forEach((name) => delete mockStatuses[name as Permission]);
  Object.assign(mockStatuses, statuses);
};

beforeEach(() => {
  mockRequest.mockReset();
  notices.alert = jest.fn();
});

test.each([
  ['ios', { camera: 'granted', readExternalStorage: 'denied' }, true],
  ['android', { camera: 'granted', readExternalStorage: 'denied' }, false],
  ['android', { camera: 'granted' }, true],
  ['ios', { camera: 'limited' }, false],
] as const)('%s with %j may use the camera: %s', async (os, statuses, expected) => {
  on(os, statuses);
  expect(await checkCamera()).toBe(expected);
});

test('the camera opens once it is allowed; a refusal leads to the settings', async () => {
  on('ios', { camera: 'denied' });
  const callback = jest.fn();
  mockRequest.mockReturnValueOnce('blocked').mockReturnValueOnce('granted');
  await toRequestCameraPermissions({ callback });
  expect(jest.mocked(notices.alert).mock.lastCall?.[1]).toBe('相機權限已被妳拒絕，請去設置打開');
  expect(callback).not.toHaveBeenCalled();
  await toRequestCameraPermissions({ callback });
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a microphone that is not allowed yet is asked for', async () => {
  on('ios', { recordAudio: 'granted' });
  expect(await requestMicrophonePermission()).toBe(true);
  on('ios', { recordAudio: 'denied' });
  mockRequest.mockReturnValueOnce('granted').mockReturnValueOnce('blocked');
  expect([await requestMicrophonePermission(), await requestMicrophonePermission()]).toEqual([true, false]);
  expect(mockRequest.mock.calls).toEqual([['recordAudio'], ['recordAudio']]);
});
