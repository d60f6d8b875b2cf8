import { buildConfig } from '#/config/buildConfig';
import { measureCaches } from '#/platform/files/caches';
import { folders } from '#/platform/files/files';
import { disk } from '../../../phones/fileSystem';
import { getCacheSize } from './getCacheSize';
import { getFileMime, getFileNameByPath, getFileSuffixByPathCid, saveToLocalPath, urlToFile } from './mediaFiles';
import { getResizeImgURL, resizeImg50 } from './resizedImages';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));
jest.mock('#/platform/files/caches', () => ({ measureCaches: jest.fn() }));

test('the name of an upload tells its type and nothing else', () =>
  expect(getFileNameByPath('file:///a/b.JPG?c.d#e')).toMatch(/^[\da-f-]{36}\.JPG$/));

test('a type that is no medium counts as a file, and a name without a dot is its own ending', () => {
  expect(['video/quicktime', 'public.movie'].map(getFileMime)).toEqual(['video', 'video']);
  expect(['application/pdf', ''].map(getFileMime)).toEqual(['file', 'file']);
  expect(getFileSuffixByPathCid('content://media/12')).toBe('12');
});

test('a text is saved in a file named after both parts', async () => {
  expect(await saveToLocalPath('100%', 'a?', '')).toBe(`${folders.downloads}100%25_a%3F.txt`);
  const address = await saveToLocalPath(12, 34, 'text');
  expect([address, String(disk.files.get(address))]).toEqual([`${folders.downloads}12_34.txt`, 'text']);
});

test('an error page does not count as the file', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('a'));
  expect(await (await urlToFile('https://a.b')).text()).toBe('a');
  fetch.mockResolvedValueOnce(new Response('', { status: 404 }));
  await expect(urlToFile('https://a.b')).rejects.toThrow('404');
});

test.each([
  [0, '0 Bytes'],
  [1000, '1000 Bytes'],
  [1536, '1.5 KB'],
  [1024 ** 2, '1 MB'],
  [1024 ** 3, '1 GB'],
  [null, undefined],
])('a cache of %p bytes reads %s', async (bytes, expected) => {
  jest.mocked(measureCaches).mockResolvedValue(bytes);
  expect(await getCacheSize()).toBe(expected);
});

test('a picture is resized once, and for a given width only if it is on the CDN', () => {
  const { OSS_PREFIX, OSS_DIRECT_PREFIX } = buildConfig;
  const small = `${OSS_DIRECT_PREFIX}/images/a.png?x-oss-process=image/resize,w_200/quality,q_80`;
  expect(getResizeImgURL(`${OSS_PREFIX}/images/a.png`, 200, 80)).toBe(small);
  const unchanged = ['', 'http://other/images/a.png', small];
  expect(unchanged.map((address) => getResizeImgURL(address, 200, 80))).toEqual(unchanged);
  expect(resizeImg50('http://a/b.png?v=1')).toBe('http://a/b.png?v=1&x-oss-process=image/resize,p_50');
  expect(resizeImg50(resizeImg50('http://a/b.png'))).toBe('http://a/b.png?x-oss-process=image/resize,p_50');
});
