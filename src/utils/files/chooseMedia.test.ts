import type { Permission, PermissionStatus } from '#/platform/device/permissions';
import type { MediaOptions } from '#/platform/media/mediaPicker';
import { notices } from '../notices';
import { getPermissionStatus, pickSingle } from './chooseMedia';

let mockAnswers: Partial<Record<Permission, PermissionStatus>>;
jest.mock('#/platform/device/permissions', () => ({
  requestPermission: async (permission: Permission) => mockAnswers[permission] ?? 'unavailable',
}));
jest.mock('#/platform/media/mediaPicker', () => ({
  /** Simulates a phone that never finishes loading a long video from a cloud. */
  pickMedia: async ({ whileCopying = (work) => work() }: MediaOptions) =>
    (await whileCopying(() => new Promise(() => {}))) ?? [],
}));

test('downloads need no camera, only the permission to read files where it exists', async () => {
  mockAnswers = { camera: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'granted', writeExternalStorage: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'denied' };
  await expect(getPermissionStatus()).rejects.toThrow('denied');
});

test('whoever cancels the loading of a long video has picked none', async () => {
  notices.showCancelableWhile = (work) => {
    const stop = new AbortController();
    setTimeout(() => stop.abort());
    return work(stop.signal);
  };
  await expect(pickSingle({ mediaType: 'video' })).resolves.toBeUndefined();
});
