import { getPlayUrl } from '#/net/endpoints/cloud';
import { folders } from '#/platform/files/files';
import { encrypt_with_aes } from '#/utils/files/aes';
import { notices } from '#/utils/notices';
import { disk, Paths } from '../../../phones/fileSystem';
import { downloadCloudFile, getCloudMime, previewFile } from './downloads';
import { fetchBase64 } from './fetchBase64';

const mockOpen = jest.fn();

jest.mock('#/platform/files/files', () => {
  const files = jest.requireActual('#/platform/files/files');
  return { ...files, folders: { ...files.folders, downloads: 'file:///storage/emulated/0/Download/' } };
});
jest.mock('#/platform/files/documentViewer', () => ({ openDocument: async (...args: string[]) => mockOpen(...args) }));
jest.mock('#/platform/files/md5', () => jest.requireActual('#/platform/files/md5.web'));
jest.mock('./fetchBase64', () => ({ fetchBase64: jest.fn() }));
jest.mock('#/platform/media/album', () => ({ saveToAlbum: async () => {} }));
jest.mock('#/utils/files/chooseMedia', () => ({ getPermissionStatus: async () => 'granted' }));
jest.mock('#/net/endpoints/cloud', () => ({ getPlayUrl: jest.fn() }));

const keys = { PrivateKey: 'private-key-0001', ShareKey: 'shared-key-00001' };
const whole = 'first and second part';
const file = {
  ID: 5,
  FileType: 'file',
  Name: '合同.pdf',
  Suffix: '.pdf',
  Size: whole.length,
  // In these tests, the address of each part is also its content.
  SignURL: 'first and, second part',
  EncodeType: 2,
} as const;
const navigation = { push: jest.fn(), isFocused: () => true };

/** Encodes a file like the service: the beginning is encrypted, the rest is not. */
function encode(content: string) {
  const base64 = btoa(content);
  return `${encrypt_with_aes(base64.slice(0, 10), keys.ShareKey)}+szaoka+${base64.slice(10)}`;
}

const contentOf = (address: string) => String(disk.files.get(address));

beforeEach(() => {
  disk.files.clear();
  disk.foreign.clear();
  jest.clearAllMocks();
  jest.mocked(fetchBase64).mockImplementation(async (address) => encode(address));
  notices.showInfo = jest.fn();
});

test('a file is put together from its parts once, however often it is asked for, and two presses open it once', async () => {
  const open = () => previewFile(navigation, keys, { ...file, Suffix: '.PDF' });
  await Promise.all([open(), open()]);
  expect(mockOpen).toHaveBeenCalledTimes(1);
  await open();
  expect([...disk.files.values()].map(String)).toEqual([whole]);
  expect(mockOpen).toHaveBeenLastCalledWith(expect.stringContaining(folders.opened), 'application/pdf');
  expect(fetchBase64).toHaveBeenCalledTimes(2);
});

test('a file that arrives after its screen was left does not open', async () => {
  await previewFile({ ...navigation, isFocused: () => false }, keys, file);
  jest.mocked(getPlayUrl).mockResolvedValueOnce({ Code: 1000, URL: 'http://storage/video.mp4' });
  await previewFile({ ...navigation, isFocused: () => false }, keys, { ...file, FileType: 'video' });
  expect(mockOpen).not.toHaveBeenCalled();
  expect(navigation.push).not.toHaveBeenCalled();
});

test('a file that no app opens is refused with a message', async () => {
  mockOpen.mockRejectedValueOnce(new Error('type')).mockRejectedValueOnce(new Error('any type'));
  notices.showError = jest.fn();
  await previewFile(navigation, keys, file);
  expect(notices.showError).toHaveBeenCalledWith('不支持此類型文件');
});

test('a file that is larger than the drive says is saved all the same, and only once', async () => {
  const listed = { ...file, Size: whole.length - 1 };
  await downloadCloudFile(keys, listed);
  await downloadCloudFile(keys, listed);
  expect(notices.showInfo).toHaveBeenLastCalledWith('文件已存在:/storage/emulated/0/Download/合同.pdf');
});

test('a download that the user has changed is not opened in place of the file on the drive', async () => {
  await downloadCloudFile(keys, file);
  disk.files.set([...disk.files.keys()][0]!, Buffer.from(`${whole}, signed`));
  await previewFile(navigation, keys, file);
  expect(mockOpen.mock.calls.map(([address]) => contentOf(address))).toEqual([whole]);
});

test.each([
  ['an incomplete', async () => encode('second')],
  ['a lost', () => Promise.reject(new Error('lost'))],
])('%s part leaves nothing behind that the next try would take for the file', async (_, loadSecond) => {
  jest.mocked(fetchBase64).mockResolvedValueOnce(encode('first')).mockImplementationOnce(loadSecond);
  await downloadCloudFile(keys, file);
  expect(disk.files.size).toBe(0);
  expect(notices.showInfo).toHaveBeenLastCalledWith('下載失敗');
  await downloadCloudFile(keys, file);
  expect(notices.showInfo).toHaveBeenLastCalledWith('文件已保存:/storage/emulated/0/Download/合同.pdf');
});

test.each([
  ['download', () => downloadCloudFile(keys, file)],
  ['preview', () => previewFile(navigation, keys, file)],
])('a cancelled %s ends without a message and leaves nothing behind', async (_, begin) => {
  const stop = new AbortController();
  jest.spyOn(notices, 'showCancelableWhile').mockImplementationOnce((work) => work(stop.signal));
  jest
    .mocked(fetchBase64)
    .mockResolvedValueOnce(encode('first'))
    .mockImplementationOnce(async () => {
      stop.abort();
      return encode('second');
    });
  await begin();
  expect(disk.files.size).toBe(0);
  expect(notices.showInfo).not.toHaveBeenCalled();
  expect(mockOpen).not.toHaveBeenCalled();
});

test.each([
  ['of the app itself', false],
  ['of another app, which Android hides', true],
])('a file of the same name %s is neither opened nor overwritten', async (_, isForeign) => {
  const taken = folders.downloads + encodeURIComponent('合同.pdf');
  disk.files.set(taken, Buffer.from('something else'));
  if (isForeign) disk.foreign.add(taken);
  await downloadCloudFile(keys, file);
  await downloadCloudFile(keys, file);
  expect(contentOf(taken)).toBe('something else');
  const [saved, found] = jest.mocked(notices.showInfo).mock.calls.flat();
  expect(saved).toMatch(/^文件已保存:.*\/合同_\w+\.pdf$/);
  expect(found).toBe(saved!.replace('保存', '存在'));
});

test.each([
  ['會議\t 10:30?.pdf', '會議 10_30_.pdf'],
  // With half of an emoji, in which an earlier name was cut off.
  ['../合\ud83d同.pdf', '合同.pdf'],
  ['合同.doc', '合同.doc'],
  ['合同', '合同.pdf'],
  ['pdf', 'pdf'],
  ['報價 2026.12', '報價 2026.12.pdf'],
  [`${'長'.repeat(200)}.pdf`, `${'長'.repeat(79)}.pdf`],
])('%s gets a name that phones accept', async (Name, saved) => {
  await downloadCloudFile(keys, { ...file, Name });
  expect(notices.showInfo).toHaveBeenCalledWith(`文件已保存:/storage/emulated/0/Download/${saved}`);
});

test.each([
  // The `Suffix` of some videos is that of their preview picture.
  ['video', '.jpg', '婚禮.mp4'],
  ['video', '.mov', '婚禮.mov'],
  ['image', '.jpg', '婚禮.jpg'],
  // The `Suffix` of a file uploaded without an extension is its name at that time.
  ['file', '.新人的信', '婚禮'],
] as const)('a renamed %s with the `Suffix` %s is saved as %s', async (FileType, Suffix, saved) => {
  await downloadCloudFile(keys, { ...file, FileType, Name: '婚禮', Suffix });
  expect([...disk.files.keys()]).toEqual([folders.downloads + encodeURIComponent(saved)]);
});

test('another file of the same name and size, and a new version of a file, show their own contents', async () => {
  // Its content is as long as that of `file`.
  const other = { ...file, ID: 6, SignURL: 'third and, fourth part' };
  const newVersion = { ...other, ID: 5 };
  await Promise.all([downloadCloudFile(keys, file), downloadCloudFile(keys, other)]);
  const opened = [];
  for (const shown of [file, other, newVersion]) {
    await previewFile(navigation, keys, shown);
    opened.push(contentOf(mockOpen.mock.lastCall![0]));
  }
  expect(opened).toEqual([whole, 'third and fourth part', 'third and fourth part']);
});

test('a nearly full phone downloads no file, but opens one for which it has just enough space', async () => {
  const space = jest.replaceProperty(Paths, 'availableDiskSpace', whole.length);
  await downloadCloudFile(keys, file);
  expect(disk.files.size).toBe(0);
  expect(notices.showInfo).toHaveBeenLastCalledWith('沒有足夠的空間');
  await previewFile(navigation, keys, file);
  expect(mockOpen).toHaveBeenCalledTimes(1);
  space.replaceValue(whole.length - 1);
  await previewFile(navigation, keys, { ...file, ID: 6 });
  expect(mockOpen).toHaveBeenCalledTimes(1);
  space.restore();
});

test.each([
  // A video is stored twice, and 500 MiB must remain free.
  [{ Size: Paths.availableDiskSpace - 500 * 1024 ** 2, FileType: 'video' } as const, '沒有足夠的空間'],
  [{ Name: '..' }, '下載失敗'],
  [{ Name: '.' }, '下載失敗'],
])('%o is refused', async (change, message) => {
  await downloadCloudFile(keys, { ...file, ...change });
  expect(notices.showInfo).toHaveBeenCalledWith(message);
  expect(fetchBase64).not.toHaveBeenCalled();
});

test.each([
  ['file', '.pdf', 'pdf'],
  ['audio', '.mp3', 'mp3'],
  ['img', '.jpg', 'image/jpg'],
  ['video', '.mp4', 'video/mp4'],
] as const)('a cloud file of the type %s with the extension %s is %s for a viewer', (FileType, Suffix, mime) => {
  expect(getCloudMime({ FileType, Suffix })).toBe(mime);
});
