import type { Permission, PermissionStatus } from '#/platform/device/permissions';
import { getPermissionStatus } from './chooseMedia';

let mockAnswers: Partial<Record<Permission, PermissionStatus>>;
jest.mock('#/platform/device/permissions', () => ({
  requestPermission: async (permission: Permission) => mockAnswers[permission] ?? 'unavailable',
}));
jest.mock('#/platform/media/mediaPicker', () => ({}));

test('whoever refuses the camera may still use their files, whoever refuses these may not', async () => {
  mockAnswers = { camera: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'granted', writeExternalStorage: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'denied' };
  await expect(getPermissionStatus()).rejects.toThrow('denied');
});
