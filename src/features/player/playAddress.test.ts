import { buildConfig } from '#/config/buildConfig';
import type { PlayAddresses } from '#/net/contract/hall';
import { encrypt_with_aes } from '#/utils/files/aes';
import { getFirstVideoUri, getPlayMediaType, getVideoDefinition, onSetVideoQuality } from './playAddress';

const cipher = (address: string) => encrypt_with_aes(address, buildConfig.AES_KEY);

test('a player offers each quality once, the best first', () => {
  const offer = (video: PlayAddresses) => onSetVideoQuality(video).map(({ label, value }) => `${label} ${value}`);
  const [low, middle, high, adaptive, file] = ['low', 'middle', 'high', 'adaptive', 'file'].map(cipher);

  expect(onSetVideoQuality({ URL: file })).toEqual([{ label: '1080P', value: 'file', sort: 3, name: '超清' }]);
  expect(offer({ Hls480p: low, JobIndex: adaptive, URL: file })).toEqual(['1080P adaptive', '480P low']);
  expect(offer({ Hls1080p: high, Hls720p: middle, JobIndex: adaptive })).toEqual(['1080P high', '720P middle']);
  expect(offer({ Hls480p: low, JobIndex: 'https://a.b/plain' })).toEqual(['1080P https://a.b/plain', '480P low']);
  expect(offer({ Hls1080p: 'damaged', Hls480p: low })).toEqual(['480P low']);
  expect(offer({})).toEqual([]);
});

test('a player without a choice of quality gets the adaptive stream, but the uploaded file until that is complete', () => {
  const renditions = { Hls1080p: 'high', JobIndex: 'adaptive' };
  expect(getVideoDefinition({ ...renditions, Content: 'file', JobStatus: 'COMPLETE' })).toBe('adaptive');
  expect(getVideoDefinition({ ...renditions, Content: 'file', JobStatus: 'RUNNING' })).toBe('file');
  expect(getVideoDefinition({ ...renditions, JobStatus: 'RUNNING' })).toBe('adaptive');
  expect(getVideoDefinition({ Hls1080p: '1080', Hls720p: '720' })).toBe('1080');
  expect(getVideoDefinition({ Hls720p: '720', Hls480p: '480' })).toBe('720');
  expect(getVideoDefinition({ Hls480p: '480' })).toBe('480');
});

test('an item plays the chosen one of its episodes, or its own video if it has none', () => {
  const item = { URL: cipher('own'), Videos: [{ URL: cipher('first') }, { URL: cipher('second') }] };
  expect(getFirstVideoUri(item)).toBe('first');
  expect(getFirstVideoUri(item, 1)).toBe('second');
  expect(getFirstVideoUri({ ...item, Videos: [] })).toBe('own');
  expect(getFirstVideoUri({})).toBe('');
});

test('an address with "mp4" in it is a file, otherwise one with "m3u8" is a playlist', () => {
  expect(['a.m3u8?from=mp4', 'a.m3u8', 'a.flv', ''].map(getPlayMediaType)).toEqual([1, 2, 0, 0]);
});
