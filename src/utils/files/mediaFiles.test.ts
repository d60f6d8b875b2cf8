import { buildConfig } from '#/config/buildConfig';
import { getFileMime, getFileNameByPath, getFileSuffixByPathCid } from './mediaFiles';
import { getResizeImgURL, resizeImg50 } from './resizedImages';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));
jest.mock('#/platform/files/files', () => ({
  getFileName: (address: string) => address.split(/[?#]/, 1)[0]!.split('/').pop(),
}));

test('the name of an upload tells its type and nothing else', () =>
  expect(getFileNameByPath('file:///a/b.JPG?c.d#e')).toMatch(/^[\da-f-]{36}\.JPG$/));

test('kinds and endings', () => {
  expect(['video/quicktime', 'public.movie', 'application/pdf', ''].map(getFileMime)).toEqual([
    'video',
    'video',
    'file',
    'file',
  ]);
  expect(getFileSuffixByPathCid('content://media/12')).toBe('12');
});

test('smaller pictures', () => {
  const { OSS_PREFIX, OSS_DIRECT_PREFIX } = buildConfig;
  const small = `${OSS_DIRECT_PREFIX}/images/a.png?x-oss-process=image/resize,w_200/quality,q_80`;
  expect(getResizeImgURL(`${OSS_PREFIX}/images/a.png`, 200, 80)).toBe(small);
  expect(['', 'http://other/images/a.png', small].map((address) => getResizeImgURL(address, 200, 80))).toEqual([
    '',
    'http://other/images/a.png',
    small,
  ]);
  expect(resizeImg50('http://a/b.png?v=1')).toBe('http://a/b.png?v=1&x-oss-process=image/resize,p_50');
  expect(resizeImg50(resizeImg50('http://a/b.png'))).toBe('http://a/b.png?x-oss-process=image/resize,p_50');
});
