import { saveToAlbum } from './album';

const mockRequest = jest.fn();

jest.mock('../device/permissions', () => ({ requestPermission: () => mockRequest() }));
jest.mock('expo-media-library', () => ({
  Asset: { create: async (address: string) => ({ id: `album/${address}` }) },
}));

test('a refused album says so in the language of the app, and a limited one takes pictures', async () => {
  mockRequest.mockResolvedValueOnce('blocked').mockResolvedValue('limited');
  await expect(saveToAlbum('file:///a.jpg')).rejects.toThrow('授權失敗');
  expect(await saveToAlbum('file:///a.jpg')).toBe('album/file:///a.jpg');
});
