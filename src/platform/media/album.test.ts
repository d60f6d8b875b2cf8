import { saveToAlbum } from './album';

const mockRequest = jest.fn();

jest.mock('../device/permissions', () => ({ requestPermission: () => mockRequest() }));
jest.mock('expo-media-library', () => ({
  Asset: { create: async (address: string) => ({ id: `album/${address}` }) },
}));

test('a refused album says so in the language of the app, and a limited one takes pictures', async () => {
  mockRequest.mockResolvedValueOnce('blocked').mockResolvedValue('limited');
  await expect(saveToAlbum('file:///a.jpg')).rejects.toThrow('授權失敗');
  expect(await saveToAlbum("file:///It's%21~(1)!.jpg")).toBe('album/file:///It%27s%21%7e(1)%21.jpg');
});
