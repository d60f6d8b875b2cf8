import { saveImageToAlbum } from './saveImageToAlbum';

const mockFiles = new Map<string, string>();

jest.mock('#/platform/files/files', () => ({
  ...jest.requireActual('#/platform/files/files'),
  folders: { documents: 'file:///documents/' },
  appendBase64: async (address: string, base64: string) => void mockFiles.set(address, atob(base64)),
  async downloadFile(url: string, target: string) {
    if (url.includes('missing')) throw new Error('404');
    mockFiles.set(target, url);
  },
}));
jest.mock('#/platform/media/album', () => ({ saveToAlbum: async (address: string) => address }));

beforeEach(() => {
  mockFiles.clear();
  jest.useFakeTimers({ now: new Date(2026, 0, 2, 3, 4, 5, 67) });
});

test.each([
  ['file:///cache/a.png', undefined, 'file:///cache/a.png'],
  ['https://cdn/img/poster.png?w=500', undefined, 'file:///documents/poster.png'],
  ['https://cdn/img/poster#top', undefined, 'file:///documents/poster.jpg'],
  ['https://cdn/img/a.b.png', '', 'file:///documents/a.b.png.jpg'],
  ['https://cdn/img/..%2F..%2Fmain', '.png', 'file:///documents/..%252F..%252Fmain.png'],
  ['data:image/png;base64,aGk=', '.png', 'file:///documents/20260102_030405_067.png'],
  ['aGk=', '', 'file:///documents/20260102_030405_067.jpg'],
])('%s with the ending %j is saved as %s', async (uri, ext, file) => {
  expect(await saveImageToAlbum(uri, 'photo', ext)).toBe(file);
  if (!uri.startsWith('file')) expect(mockFiles.get(file)).toBe(uri.startsWith('http') ? uri : 'hi');
});

test('a picture that cannot be downloaded says so', async () => {
  await expect(saveImageToAlbum('https://cdn/missing.png')).rejects.toThrow('圖片下載失敗');
});
