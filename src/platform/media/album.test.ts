import { saveToAlbum } from './album';

const mockRequest = jest.fn();

jest.mock('../device/permissions', () => ({ requestPermission: () => mockRequest() }));
jest.mock('expo-media-library', () => ({
  Asset: { create: async (address: string) => ({ id: `album/${address}` }) },
}));

test('a refused permission is explained in Chinese', async () => {
  mockRequest.mockResolvedValueOnce('blocked');
  await expect(saveToAlbum('file:///a.jpg')).rejects.toThrow('授權失敗');
});

test('limited access is enough, and characters that Android refuses are encoded', async () => {
  mockRequest.mockResolvedValueOnce('limited');
  expect(await saveToAlbum("file:///It's%21~(1)!.jpg")).toBe('album/file:///It%27s%21%7e(1)%21.jpg');
});
