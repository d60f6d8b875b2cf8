import { appStorage } from '#/store/appStorage';
import { KEY_DRAFT } from './constants';
import { notices } from './notices';
import type { PublishOption, VisibilityScope } from './publishOptions';

const categories = { 1: '微頭條', 2: '資訊', 3: '視頻', 4: '直播' } as const;

/** The state of an editor, saved on this device. Each editor adds its own fields. */
export interface CreateDraft {
  /** Seconds at the editor's first save; they identify the draft. */
  createTime: number;
  category: keyof typeof categories;
  options?: PublishOption[];
  scope?: VisibilityScope;
  [field: string]: unknown;
}

export const getDraftCategoryLabel = (category: number) => categories[category as keyof typeof categories] ?? '';

const keyOf = (userID: number) => KEY_DRAFT + userID;

async function readDrafts(userID: number): Promise<CreateDraft[]> {
  return JSON.parse((await appStorage.getItem(keyOf(userID))) ?? 'null') ?? [];
}

/** The user's drafts, the newest first. Fails with an empty list when they cannot be read. */
export const getCreateDraft = (userID: number) => readDrafts(userID).catch(() => Promise.reject([]));

/** Stores the whole list. */
export const updateDraft = (userID: number, drafts: CreateDraft[]) => appStorage.setItem(keyOf(userID), drafts);

export const deleteAllDraft = (userID: number) => updateDraft(userID, []);

let lastSave = Promise.resolve();

/** Stores the draft as the newest one, in place of its former state, and tells the user. */
export function saveCreateDraft(userID: number, draft: CreateDraft) {
  // Each save builds on the list that the one before has written.
  lastSave = lastSave.then(async () => {
    try {
      const drafts = await readDrafts(userID);
      const older = drafts.findIndex(({ createTime }) => createTime === draft.createTime);
      if (older >= 0) drafts.splice(older, 1);
      await updateDraft(userID, [draft, ...drafts]);
      notices.showInfo('保存草稿成功');
    } catch {
      notices.showInfo('保存草稿失敗');
    }
  });
  return lastSave;
}
