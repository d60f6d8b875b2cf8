import { Platform } from 'react-native';
import { folders } from '#/platform/files/files';
import { appStorage } from '#/store/appStorage';
import { deleteFiles } from '#/utils/files/mediaFiles';
import { notices } from '#/utils/notices';
import { disk, File } from '../../../phones/fileSystem';
import { type CreateDraft, getCreateDraft, keepOpenEditor, removeDrafts, saveCreateDraft } from './createDrafts';
import type { VideoInfo } from './media';
import { getCreateParams, getInitOptionList, getNewOptionList, type PublishOption } from './optionRules';
import { deleteVideoFiles } from './videoFiles';

jest.mock('#/store/appStorage', () => {
  const entries = new Map<string, string>();
  return {
    appStorage: {
      getItem: async (key: string) => entries.get(key) ?? null,
      setItem: async (key: string, value: unknown) =>
        void entries.set(key, typeof value === 'string' ? value : JSON.stringify(value)),
      removeItem: async (key: string) => void entries.delete(key),
    },
  };
});

jest.mock('#/utils/files/mediaFiles', () => ({ deleteFiles: jest.fn() }));

const draft = (createTime: number, Content = ''): CreateDraft => ({ createTime, category: 1, Content, Resources: [] });
const videoDraft = (videoInfo: Partial<VideoInfo>, videoDesc = '') =>
  ({ createTime: 1, category: 3, videoInfo, videoTitle: '', videoDesc, previewImgInfo: null }) as CreateDraft;

beforeEach(() => {
  notices.showInfo = jest.fn();
});

test('drafts are kept newest first, one for each editor, also when saved at once', async () => {
  const changed = draft(1, '在 "file:///C:/drafts/1.txt"');
  await Promise.all([saveCreateDraft(7, draft(1)), saveCreateDraft(7, draft(2)), saveCreateDraft(7, changed)]);
  expect(await getCreateDraft(7)).toEqual([changed, draft(2)]);
  expect(await getCreateDraft(8)).toEqual([]);
  await removeDrafts(7, [1, 2]);
  expect(await getCreateDraft(7)).toEqual([]);
});

test('what an editor held when the system ended the app becomes a draft, and replaces the former one', async () => {
  await saveCreateDraft(6, draft(1));
  await saveCreateDraft(6, draft(2));
  await keepOpenEditor(6, draft(1, 'new'));
  await keepOpenEditor(6, draft(3));
  await getCreateDraft(6);
  expect(await getCreateDraft(6)).toEqual([draft(3), draft(1, 'new'), draft(2)]);
  await removeDrafts(6, [1]);
  expect(await getCreateDraft(6)).toEqual([draft(3), draft(2)]);
});

test('a work that was published in the background does not become a draft', async () => {
  await keepOpenEditor(3, draft(1));
  await removeDrafts(3, [2]);
  expect(await getCreateDraft(3)).toEqual([draft(1)]);
  await keepOpenEditor(3, draft(1, 'new'));
  await removeDrafts(3, [1]);
  expect(await getCreateDraft(3)).toEqual([]);
  await appStorage.setItem('OPEN_EDITOR_3', '{broken');
  expect(await removeDrafts(3)).toBe(true);
});

test('a draft that could not be stored is not reported as saved, and spoils nothing', async () => {
  await appStorage.setItem('DRAFT_7', '[broken');
  await saveCreateDraft(7, draft(1));
  expect(await appStorage.getItem('DRAFT_7')).toBe('[broken');
  await expect(getCreateDraft(7)).rejects.toEqual([]);

  await appStorage.setItem('DRAFT_7', '[]');
  jest.spyOn(appStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await saveCreateDraft(7, draft(1));
  await saveCreateDraft(7, draft(2));
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  await saveCreateDraft(7, draft(3, '長'.repeat(700_000)));
  await appStorage.setItem('DRAFT_7', [draft(3, '長'.repeat(600_000))]);
  await saveCreateDraft(7, draft(3, '長'.repeat(599_000)));
  system.restore();
  expect(jest.mocked(notices.showInfo).mock.calls.flat()).toEqual([
    '保存草稿失敗',
    '保存草稿失敗',
    '保存草稿成功',
    '保存草稿失敗',
    '保存草稿成功',
  ]);
});

test('files of a video stay while a stored draft needs them', async () => {
  const videoInfo = { uri: 'v.mp4', compressVidPath: 'v.mp4', screenshotPath: 's.jpg' } as VideoInfo;
  await saveCreateDraft(9, videoDraft(videoInfo));
  await deleteVideoFiles(9, [videoInfo]);
  expect(deleteFiles).toHaveBeenLastCalledWith([]);
  await removeDrafts(9, [1]);
  await deleteVideoFiles(9, [videoInfo]);
  expect(deleteFiles).toHaveBeenLastCalledWith(['v.mp4', 's.jpg']);
});

test('a draft keeps its video when the system empties the cache, and when an update moves the app', async () => {
  const picked = 'file:///cache/ImagePicker/v.mp4';
  const text = 'file: https://kestro.example/drafts/1';
  disk.files.set(picked, Buffer.from('film'));
  await saveCreateDraft(5, videoDraft({ uri: picked, compressVidPath: picked }, text));
  disk.files.delete(picked);
  await appStorage.setItem('DRAFT_5', (await appStorage.getItem('DRAFT_5'))!.replaceAll('file:///', 'file:///old/'));

  const [stored] = await getCreateDraft(5);
  const { uri } = (stored as { videoInfo: VideoInfo }).videoInfo;
  expect(stored).toMatchObject({ videoDesc: text });
  expect(String(disk.files.get(uri))).toBe('film');
  await removeDrafts(5, [1]);
  expect(disk.files.size).toBe(0);
});

test('a draft saved again after a copy of its video broke off has the whole video', async () => {
  const Resources = ['file:///cache/ImagePicker/w.mp4'];
  disk.files.set(Resources[0]!, Buffer.from('film'));
  jest.spyOn(File.prototype, 'copy').mockRejectedValueOnce(new Error('No space left on device'));
  await saveCreateDraft(4, { ...draft(1), Resources } as CreateDraft);
  expect(await getCreateDraft(4)).toMatchObject([{ Resources }]);
  disk.files.set(`${folders.drafts}w.mp4`, Buffer.from('fi'));
  await saveCreateDraft(4, { ...draft(1), Resources } as CreateDraft);
  const [saved] = await getCreateDraft(4);
  const [kept] = (saved as { Resources: string[] }).Resources;
  expect(kept).not.toBe(Resources[0]);
  expect(String(disk.files.get(kept!))).toBe('film');
});

test('each publish option needs the one before it', () => {
  const options = (...checked: boolean[]) =>
    checked.map((isChecked, index) => ({ type: index + 1, label: '', isChecked }) as PublishOption);
  const tap = (list: PublishOption[], type: number) => getNewOptionList(list, list[type - 1]!);

  expect(tap(options(false, false, false), 2)).toEqual([]);
  expect(tap(options(true, false, false), 3)).toEqual([]);
  expect(jest.mocked(notices.showInfo).mock.calls.flat()).toEqual([
    '只有原創作品才能生成NFT商品',
    '只有生成NFT商品才能出售作品',
  ]);
  expect(tap(options(true, false, false), 2)).toEqual(options(true, true, false));
  expect(tap(options(true, true, true), 2)).toEqual(options(true, false, false));
  expect(tap(options(true, true, true), 1)).toEqual(options(false, false, false));
  expect(getCreateParams(getInitOptionList())).toEqual({ Originality: 1, CreateNft: 2, IsSell: 2 });
});
