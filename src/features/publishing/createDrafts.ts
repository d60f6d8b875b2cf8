import { appStorage } from '#/store/appStorage';
import { KEY_DRAFT } from '#/utils/constants';
import { notices } from '#/utils/notices';
import type { PublishOption, VisibilityScope } from './publishOptions';

const categories = { 1: '微頭條', 2: '資訊', 3: '視頻', 4: '直播' } as const;

type Category = keyof typeof categories;

/** What each editor keeps of its state. */
interface EditorFields {
  /** `Resources` are picture addresses. */
  1: { Content: string; Resources: string[] };
  /** `imgMode` is the number of cover pictures, `previewList` the pictures. The category comes with the second step. */
  2: {
    mediaTitle: string;
    mediaList: { type: string }[];
    imgMode: 0 | 1 | 3;
    previewList: object[];
    categoryInfo?: { value: number; label: string };
  };
  /** `duration` in milliseconds. */
  3: { videoInfo: { duration: number }; previewImgInfo: object | null; videoTitle: string; videoDesc: string };
  /** `kind` 2 is a live with gifts, which sells nothing; `predictTime` in milliseconds. */
  4: {
    isGiftLive: boolean;
    theme: string;
    imageUrl: string;
    categoryId?: number;
    kind: 1 | 2;
    sitemIds?: '' | number[];
    isPredict: 0 | 1;
    predictTime: number | null;
  };
}

interface DraftOf<Kind extends Category> {
  /** Seconds at the editor's first save; they identify the draft. */
  createTime: number;
  category: Kind;
  options?: PublishOption[];
  scope?: VisibilityScope;
  /** Marked in the draft box. */
  isChecked?: boolean;
}

/** The state of an editor, saved on this device. */
export type CreateDraft = { [Kind in Category]: DraftOf<Kind> & EditorFields[Kind] }[Category];

export const getDraftCategoryLabel = (category: number) => categories[category as Category] ?? '';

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
      if (!userID) throw new Error("Without its user it would be anybody's");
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
