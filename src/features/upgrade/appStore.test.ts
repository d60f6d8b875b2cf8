import { openDocument } from '#/platform/files/documentViewer';
import { downloadFile } from '#/platform/files/files';
import { checkUpdate, downloadApk } from './appStore';

jest.mock('#/platform/device/device', () => ({ device: { os: 'ios' } }));
jest.mock('#/platform/files/documentViewer', () => ({ openDocument: jest.fn() }));
jest.mock('#/platform/connections/links', () => ({}));
jest.mock('#/store/store', () => ({}));
jest.mock('#/platform/files/files', () => ({
  folders: { cache: 'file:///cache/' },
  deleteFile: jest.fn(),
  downloadFile: jest.fn(),
}));

afterEach(() => jest.clearAllMocks());

test.each([
  ['1.9.3', { code: 1, msg: '更快', version: '1.10.0' }],
  ['1.10.0', { code: 0, msg: '沒有新版' }],
])('with %s installed the App Store tells %j', async (installed, expected) => {
  const results = [{ version: '1.10.0', releaseNotes: '更快' }];
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ json: async () => ({ results }) } as Response);
  expect(await checkUpdate('1600000000', installed)).toEqual(expected);
});

test('a package is installed only when all of it has arrived', async () => {
  const callback = { onProgress: jest.fn(), onFailure: jest.fn(), onComplete: jest.fn() };
  jest.mocked(downloadFile).mockImplementationOnce(async (_url, _target, onProgress) => {
    onProgress?.(1536, 3 * 1024 ** 2);
    throw new Error('connection lost');
  });
  await downloadApk({ apkUrl: 'https://kestro.example/app.apk', callback });
  expect(callback.onProgress).toHaveBeenCalledWith('1.5KB', '3.0MB', 0);
  expect(callback.onFailure).toHaveBeenCalledTimes(1);
  expect(openDocument).not.toHaveBeenCalled();

  await downloadApk({ apkUrl: 'https://kestro.example/app.apk', callback });
  expect(openDocument).toHaveBeenCalledTimes(1);
  expect(callback.onComplete).toHaveBeenCalledTimes(2);
});
