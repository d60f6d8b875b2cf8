import { Platform } from 'react-native';
import { folders } from '#/platform/files/files';
import { LARGEST_ENTRY } from '#/platform/files/storage';
import { appStorage } from '#/store/appStorage';
import { deleteFiles } from '#/utils/files/mediaFiles';
import { notices } from '#/utils/notices';
import { disk, File } from '../../../phones/fileSystem';
import { type CreateDraft, getCreateDraft, keepOpenEditor, removeDrafts, saveCreateDraft } from './createDrafts';
import type { VideoInfo } from './media';
import { deleteVideoFiles } from './videoFiles';

jest.mock('#/utils/files/mediaFiles', () => ({ deleteFiles: jest.fn() }));

const draft = (createTime: number, Content = ''): CreateDraft => ({ createTime, category: 1, Content, Resources: [] });
const videoDraft = (videoInfo: Partial<VideoInfo>, videoDesc = '') =>
  ({ createTime: 1, category: 3, videoInfo, videoTitle: '', videoDesc, previewImgInfo: null }) as CreateDraft;

beforeEach(() => {
  notices.showInfo = jest.fn();
});

test('drafts are kept newest first, one for each editor, also when saved at once', async () => {
  const changed = draft(1, 'new');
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
  expect(await getCreateDraft(6)).toEqual([draft(3), draft(1, 'new'), draft(2)]);
  await saveCreateDraft(6, draft(3, 'newer'));
  expect(await getCreateDraft(6)).toEqual([draft(3, 'newer'), draft(1, 'new'), draft(2)]);
});

test('a deleted draft does not come back from what its open editor has stored', async () => {
  await keepOpenEditor(3, draft(1));
  await removeDrafts(3, [2]);
  expect(await getCreateDraft(3)).toEqual([draft(1)]);
  await keepOpenEditor(3, draft(1, 'new'));
  await removeDrafts(3, [1]);
  expect(await getCreateDraft(3)).toEqual([]);
  // An unreadable entry does not stop a deletion.
  await appStorage.setItem('OPEN_EDITOR_3', '{broken');
  expect(await removeDrafts(3)).toBe(true);
});

test('a draft that could not be stored is not reported as saved, and spoils nothing', async () => {
  await appStorage.setItem('DRAFT_7', '[broken');
  expect(await saveCreateDraft(7, draft(1))).toBe(false);
  expect(await appStorage.getItem('DRAFT_7')).toBe('[broken');
  await expect(getCreateDraft(7)).rejects.toEqual([]);

  await appStorage.setItem('DRAFT_7', '[]');
  jest.spyOn(appStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  expect(await saveCreateDraft(7, draft(1))).toBe(false);
  expect(notices.showInfo).toHaveBeenLastCalledWith('保存草稿失敗');
  expect(await saveCreateDraft(7, draft(2))).toBe(true);
  expect(notices.showInfo).toHaveBeenLastCalledWith('保存草稿成功');
});

test('Android stores no drafts that it could not read again, unless they have become smaller', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  // Each of these characters takes three bytes.
  const tooLong = '長'.repeat(LARGEST_ENTRY / 3);
  expect(await saveCreateDraft(2, draft(1, tooLong))).toBe(false);
  await appStorage.setItem('DRAFT_2', [draft(1, `${tooLong}長`)]);
  expect(await saveCreateDraft(2, draft(1, tooLong))).toBe(true);
  system.restore();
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

test('a draft keeps its texts, and its video when the system empties the cache or an update moves the app', async () => {
  const picked = 'file:///cache/ImagePicker/v.mp4';
  const text = 'in "file:///C:/drafts/1.txt" or file: https://kestro.example/drafts/1';
  disk.files.set(picked, Buffer.from('film'));
  await saveCreateDraft(5, videoDraft({ uri: picked, compressVidPath: picked }, text));
  disk.files.delete(picked);
  const entry = (await appStorage.getItem('DRAFT_5'))!;
  await appStorage.setItem('DRAFT_5', entry.replaceAll(folders.drafts, 'file:///old/drafts/'));

  const [stored] = await getCreateDraft(5);
  const { uri } = (stored as { videoInfo: VideoInfo }).videoInfo;
  expect(stored).toMatchObject({ videoDesc: text });
  expect(String(disk.files.get(uri))).toBe('film');
  await removeDrafts(5, [1]);
  expect(disk.files.size).toBe(0);
});

test('a draft saved again after a copy of its video broke off has the whole video', async () => {
  const picked = 'file:///cache/ImagePicker/w.mp4';
  const copy = `${folders.drafts}w.mp4`;
  disk.files.set(picked, Buffer.from('film'));
  jest.spyOn(File.prototype, 'copy').mockRejectedValueOnce(new Error('No space left on device'));
  await saveCreateDraft(4, videoDraft({ uri: picked }));
  expect(await getCreateDraft(4)).toEqual([videoDraft({ uri: picked })]);
  disk.files.set(copy, Buffer.from('fi'));
  await saveCreateDraft(4, videoDraft({ uri: picked }));
  expect(await getCreateDraft(4)).toEqual([videoDraft({ uri: copy })]);
  expect(String(disk.files.get(copy))).toBe('film');
});
