import { disk } from '../../../phones/fileSystem';
import { saveImageToAlbum } from './saveImageToAlbum';

const saved = new Map<string, string>();
const mockSave = jest.fn(async (address: string) => {
  saved.set(address, String(disk.files.get(address)));
  return address;
});
jest.mock('#/platform/media/album', () => ({ saveToAlbum: (address: string) => mockSave(address) }));

beforeEach(() => {
  disk.files.clear();
  jest.useFakeTimers({ now: new Date(2026, 0, 2, 3, 4, 5, 67) });
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url) => new Response(`at ${url}`, { status: `${url}`.includes('missing') ? 404 : 200 }));
});

test.each([
  ['file:///cache/a.png', undefined, 'file:///cache/a.png'],
  ['https://cdn/img/poster.png?w=500', undefined, 'file:///cache/poster.png'],
  ['https://cdn/img/poster#top', undefined, 'file:///cache/poster.jpg'],
  ['https://cdn/img/a.b.png', '', 'file:///cache/a.b.png.jpg'],
  ['https://cdn/img/..%2F..%2Fmain', '.png', 'file:///cache/..%252F..%252Fmain.png'],
  ['data:image/png;base64,aGk=', '.png', 'file:///cache/20260102_030405_067.png'],
  ['aGk=', '', 'file:///cache/20260102_030405_067.jpg'],
])('%s with the ending %j is saved as %s', async (uri, ext, file) => {
  if (uri === file) disk.files.set(file, Buffer.from('hi'));
  expect(await saveImageToAlbum(uri, 'photo', ext)).toBe(file);
  expect(saved.get(file)).toBe(uri.startsWith('http') ? `at ${uri}` : 'hi');
  // The temporary copy is deleted, the user's own file is not.
  expect([...disk.files.keys()]).toEqual(uri === file ? [file] : []);
});

test('a picture that cannot be downloaded says so', async () => {
  await expect(saveImageToAlbum('https://cdn/missing.png')).rejects.toThrow('圖片下載失敗');
});
