import type { Permission, PermissionStatus } from '#/platform/device/permissions';
import type { MediaOptions } from '#/platform/media/mediaPicker';
import { connectNotices, notices } from '../notices';
import { getPermissionStatus, pickSingle } from './chooseMedia';

let mockAnswers: Partial<Record<Permission, PermissionStatus>>;
jest.mock('#/platform/device/permissions', () => ({
  requestPermission: async (permission: Permission) => mockAnswers[permission] ?? 'unavailable',
}));
jest.mock('#/platform/media/mediaPicker', () => ({
  /** Simulates a phone that never finishes loading a long video from a cloud. */
  pickMedia: async ({ whileCopying }: MediaOptions) => (await whileCopying?.(() => new Promise(() => {}))) ?? [],
}));

test('whoever refuses the camera may still use their files, whoever refuses these may not', async () => {
  mockAnswers = { camera: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'granted', writeExternalStorage: 'blocked' };
  expect(await getPermissionStatus()).toBe('granted');
  mockAnswers = { readExternalStorage: 'denied' };
  await expect(getPermissionStatus()).rejects.toThrow('denied');
});

test('whoever cancels the loading of a long video has picked none', async () => {
  connectNotices({
    ...notices,
    showCancelableWhile(work) {
      const stop = new AbortController();
      setTimeout(() => stop.abort());
      return work(stop.signal);
    },
  });
  await expect(pickSingle({ mediaType: 'video' })).resolves.toBeUndefined();
});
