import { storage } from '#/platform/files/storage';
import { KEY_DEEDS, KEY_DRAFT, NEWS_SEARCH_WORDS } from '#/utils/constants';
import { disk } from '../../phones/fileSystem';
import { forgetTraces } from './forget';
import { forgetWork } from './forgetWork';

const WORK = ['file:///documents/uploads/clip.mp4', 'file:///cache/ImagePicker/2.jpg'];

test('the end of a login deletes its traces, but unfinished work only when the user signs out', async () => {
  const entries = [NEWS_SEARCH_WORDS, KEY_DEEDS + 7, KEY_DRAFT + 7, KEY_DRAFT + 8];
  await Promise.all(entries.map((key) => storage.setItem(key, 'mine')));
  const attempt = { state: 'unknown', at: Date.now() };
  const deeds = { payment: attempt, comment: { ...attempt, isWork: true } };
  await storage.setItem(KEY_DEEDS + 7, JSON.stringify(deeds));
  for (const file of ['file:///cache/opened/secret.pdf', 'file:///Library/downloads/secret.pdf', ...WORK]) {
    disk.files.set(file, Buffer.from('mine'));
  }

  await forgetTraces();
  expect(await storage.getAllKeys()).toEqual(entries.slice(1));
  // The storage would call a second argument as a callback.
  expect(jest.mocked(storage).removeItem.mock.calls).toContainEqual([NEWS_SEARCH_WORDS]);
  expect([...disk.files.keys()]).toEqual(WORK);

  await forgetWork(7);
  expect(await storage.getAllKeys()).toEqual([KEY_DEEDS + 7, KEY_DRAFT + 8]);
  expect(JSON.parse((await storage.getItem(KEY_DEEDS + 7)) ?? '')).toEqual({ payment: attempt });
  expect([...disk.files.keys()]).toEqual([]);
});
