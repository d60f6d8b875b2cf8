import { Platform } from 'react-native';
import { folders } from '#/platform/files/files';
import { LARGEST_ENTRY } from '#/platform/files/storage';
import { appStorage } from '#/store/appStorage';
import { KEY_DRAFT, KEY_OPEN_EDITOR } from '#/utils/constants';
import { deleteFiles } from '#/utils/files/mediaFiles';
import { notices } from '#/utils/notices';
import { disk, File } from '../../../phones/fileSystem';
import { type CreateDraft, getCreateDraft, keepOpenEditor, removeDrafts, saveCreateDraft } from './createDrafts';
import type { VideoInfo } from './media';
import { deleteVideoFiles } from './videoFiles';

jest.mock('#/utils/files/mediaFiles', () => ({ deleteFiles: jest.fn() }));

const USER = 7;
const draft = (createTime: number, Content = ''): CreateDraft => ({ createTime, category: 1, Content, Resources: [] });
const videoDraft = (videoInfo: Partial<VideoInfo>, videoDesc = '') =>
  ({ createTime: 1, category: 3, videoInfo, videoTitle: '', videoDesc, previewImgInfo: null }) as CreateDraft;

afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  await Promise.all([KEY_DRAFT, KEY_OPEN_EDITOR].map((key) => appStorage.removeItem(key + USER)));
  notices.showInfo = jest.fn();
});

test('drafts are kept newest first, one for each editor, also when saved at once', async () => {
  const changed = draft(1, 'new');
  await Promise.all([saveCreateDraft(USER, draft(1)), saveCreateDraft(USER, draft(2)), saveCreateDraft(USER, changed)]);
  expect(await getCreateDraft(USER)).toEqual([changed, draft(2)]);
  expect(await getCreateDraft(8)).toEqual([]);
  await removeDrafts(USER, [1, 2]);
  expect(await getCreateDraft(USER)).toEqual([]);
});

test('what an editor held when the system ended the app becomes a draft, and replaces the former one', async () => {
  await saveCreateDraft(USER, draft(1));
  await saveCreateDraft(USER, draft(2));
  await keepOpenEditor(USER, draft(1, 'new'));
  await keepOpenEditor(USER, draft(3));
  expect(await getCreateDraft(USER)).toEqual([draft(3), draft(1, 'new'), draft(2)]);
  await saveCreateDraft(USER, draft(3, 'newer'));
  expect(await getCreateDraft(USER)).toEqual([draft(3, 'newer'), draft(1, 'new'), draft(2)]);
});

test('a deleted draft does not come back from what its open editor has stored', async () => {
  await keepOpenEditor(USER, draft(1));
  await removeDrafts(USER, [2]);
  expect(await getCreateDraft(USER)).toEqual([draft(1)]);
  await keepOpenEditor(USER, draft(1, 'new'));
  await removeDrafts(USER, [1]);
  expect(await getCreateDraft(USER)).toEqual([]);
});

test('drafts can be deleted although the entry of the open editor is unreadable', async () => {
  await appStorage.setItem(KEY_OPEN_EDITOR + USER, '{broken');
  expect(await removeDrafts(USER)).toBe(true);
});

test('unreadable drafts are not replaced by a new one', async () => {
  await appStorage.setItem(KEY_DRAFT + USER, '[broken');
  expect(await saveCreateDraft(USER, draft(1))).toBe(false);
  expect(await appStorage.getItem(KEY_DRAFT + USER)).toBe('[broken');
  await expect(getCreateDraft(USER)).rejects.toEqual([]);
});

test('a draft that could not be stored is not reported as saved', async () => {
  jest.spyOn(appStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  expect(await saveCreateDraft(USER, draft(1))).toBe(false);
  expect(notices.showInfo).toHaveBeenLastCalledWith('保存草稿失敗');
  expect(await saveCreateDraft(USER, draft(2))).toBe(true);
  expect(notices.showInfo).toHaveBeenLastCalledWith('保存草稿成功');
});

test('Android stores no drafts that it could not read again, unless they have become smaller', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // Each of these characters takes three bytes, so with its other fields the draft is above the limit.
  const tooLong = '長'.repeat(LARGEST_ENTRY / 3);
  expect(await saveCreateDraft(USER, draft(1, tooLong))).toBe(false);
  await appStorage.setItem(KEY_DRAFT + USER, [draft(1, `${tooLong}長`)]);
  expect(await saveCreateDraft(USER, draft(1, tooLong))).toBe(true);
});

test('files of a video stay while a stored draft needs them', async () => {
  const videoInfo = { uri: 'v.mp4', compressVidPath: 'v.mp4', screenshotPath: 's.jpg' } as VideoInfo;
  await saveCreateDraft(USER, videoDraft(videoInfo));
  await deleteVideoFiles(USER, [videoInfo]);
  expect(deleteFiles).toHaveBeenLastCalledWith([]);
  await removeDrafts(USER, [1]);
  await deleteVideoFiles(USER, [videoInfo]);
  expect(deleteFiles).toHaveBeenLastCalledWith(['v.mp4', 's.jpg']);
});

test('a draft keeps its texts, and its video when the system empties the cache or an update moves the app', async () => {
  const picked = 'file:///cache/ImagePicker/v.mp4';
  const text = 'in "file:///C:/drafts/1.txt" or file: https://kestro.example/drafts/1';
  disk.files.set(picked, Buffer.from('film'));
  await saveCreateDraft(USER, videoDraft({ uri: picked, compressVidPath: picked }, text));
  disk.files.delete(picked);
  // Before an update, the folder of the drafts had another address.
  const entry = (await appStorage.getItem(KEY_DRAFT + USER))!;
  await appStorage.setItem(KEY_DRAFT + USER, entry.replaceAll(folders.drafts, 'file:///old/drafts/'));
  const [stored] = await getCreateDraft(USER);
  const { uri } = (stored as { videoInfo: VideoInfo }).videoInfo;
  expect(stored).toMatchObject({ videoDesc: text });
  expect(String(disk.files.get(uri))).toBe('film');
  await removeDrafts(USER, [1]);
  expect(disk.files.size).toBe(0);
});

test('a draft saved again after a copy of its video broke off has the whole video', async () => {
  const picked = 'file:///cache/ImagePicker/w.mp4';
  const copy = `${folders.drafts}w.mp4`;
  disk.files.set(picked, Buffer.from('film'));
  jest.spyOn(File.prototype, 'copy').mockRejectedValueOnce(new Error('No space left on device'));
  await saveCreateDraft(USER, videoDraft({ uri: picked }));
  expect(await getCreateDraft(USER)).toEqual([videoDraft({ uri: picked })]);
  disk.files.set(copy, Buffer.from('fi'));
  await saveCreateDraft(USER, videoDraft({ uri: picked }));
  expect(await getCreateDraft(USER)).toEqual([videoDraft({ uri: copy })]);
  expect(String(disk.files.get(copy))).toBe('film');
});
