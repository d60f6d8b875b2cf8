import { Platform } from 'react-native';
import { LARGEST_ENTRY } from '#/platform/files/storage';
import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { appStorage } from '#/store/appStorage';
import { KEY_DRAFT, KEY_OPEN_EDITOR } from '#/utils/constants';
import { notices } from '#/utils/notices';
import { dropFiles, keepFiles, updatePaths } from './draftFiles';
import type { CoverMode, MediaBlock, PreviewSlot, VideoCover, VideoInfo } from './media';
import type { PublishOption, VisibilityScope } from './optionRules';
import { wasPublished } from './publishOnce';

const categories = { 1: '微頭條', 2: '資訊', 3: '視頻', 4: '直播' } as const;

type Category = keyof typeof categories;

/** State of each editor that is saved in its drafts. */
interface EditorFields {
  /** `Resources` are the addresses of pictures. */
  1: { Content: string; Resources: string[] };
  2: {
    mediaTitle: string;
    mediaList: MediaBlock[];
    /** Number of covers selected by the author; by default it depends on the article. */
    imgMode?: CoverMode;
    /** Covers selected by the author; by default they are taken from the article. */
    previewList?: PreviewSlot[];
    categoryInfo?: { value: number; label: string };
  };
  3: { videoInfo?: VideoInfo; previewImgInfo: VideoCover | null; videoTitle: string; videoDesc: string };
  /** `kind` 2 is an entertainment live, which sells nothing; `predictTime` is in milliseconds. */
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
  /** Time of the first save in epoch seconds, which also identifies the draft. */
  createTime: number;
  category: Kind;
  options?: PublishOption[];
  scope?: VisibilityScope;
}

export type CreateDraft = { [Kind in Category]: DraftOf<Kind> & EditorFields[Kind] }[Category];

export const getDraftCategoryLabel = (category: number) => categories[category as Category] ?? '';

const keyOf = (userID: number) => KEY_DRAFT + userID;

async function readDrafts(userID: number): Promise<CreateDraft[]> {
  return JSON.parse(updatePaths((await appStorage.getItem(keyOf(userID))) ?? '[]'));
}

/** Stores the complete list of drafts. */
const updateDraft = (userID: number, drafts: CreateDraft[]) => appStorage.setItem(keyOf(userID), drafts);

const enqueue = taskQueue();

/** Changes the stored drafts, one change after another. An error is reported by the queue, and resolves with false. */
async function changeDrafts(userID: number, change: (drafts: CreateDraft[]) => CreateDraft[] | Promise<CreateDraft[]>) {
  const isStored = await enqueue(async () => {
    if (!userID) throw new Error('Drafts can only be stored for a known user');
    const former = await readDrafts(userID);
    const drafts = await change(former);
    await updateDraft(userID, drafts);
    await dropFiles(former, drafts);
    return true;
  });
  return isStored ?? false;
}

const sizeOf = (drafts: CreateDraft[]) => new TextEncoder().encode(JSON.stringify(drafts)).length;

/** Stores a draft as the newest one, replacing its former state. */
function addDraft(userID: number, draft: CreateDraft) {
  return changeDrafts(userID, async (drafts) => {
    const others = drafts.filter(({ createTime }) => createTime !== draft.createTime);
    // The limit has a reserve. Drafts that are above it, but were read just now, may be stored at the same size again.
    const limit = Math.max(LARGEST_ENTRY, sizeOf(drafts));
    if (Platform.OS === 'android' && sizeOf([draft, ...others]) > limit)
      throw new Error('The drafts could never be read again');
    return [await keepFiles(draft), ...others];
  });
}

let lastSaved = '';

/** Whether the last draft that was saved had this content, with its fields in the same order. */
export const isSavedDraft = (draft: CreateDraft) => JSON.stringify(draft) === lastSaved;

/** Saves a draft and informs the user. */
export async function saveCreateDraft(userID: number, draft: CreateDraft) {
  const isSaved = await addDraft(userID, draft);
  if (isSaved) lastSaved = JSON.stringify(draft);
  notices.showInfo(isSaved ? '保存草稿成功' : '保存草稿失敗');
  return isSaved;
}

const readOpenEditor = (userID: number) => appStorage.getItem(KEY_OPEN_EDITOR + userID);

/** Deletes the drafts with these creation times, by default all, also one that `keepOpenEditor` has stored. */
export async function removeDrafts(userID: number, createTimes?: number[]) {
  const isGone = ({ createTime }: CreateDraft) => !createTimes || createTimes.includes(createTime);
  const isDone = await changeDrafts(userID, (drafts) => drafts.filter((draft) => !isGone(draft)));
  const open = await readOpenEditor(userID)
    .then((text) => JSON.parse(text ?? 'null'))
    .catch(reportError);
  if (open && isGone(open)) await forgetOpenEditor(userID);
  return isDone;
}

/** Saves as a draft what an editor contained when the system ended the app. */
async function rescueOpenEditor(userID: number) {
  const text = await readOpenEditor(userID);
  if (text && (await addDraft(userID, JSON.parse(updatePaths(text))))) await forgetOpenEditor(userID);
}

/** Stores an editor's content when the app goes to the background, where the system may end it. */
export async function keepOpenEditor(userID: number, draft: CreateDraft) {
  // Editors delete their content when the app returns, so what is still there is from before the system ended the app.
  await rescueOpenEditor(userID).catch(reportError);
  await appStorage.setItem(KEY_OPEN_EDITOR + userID, draft).catch(reportError);
}

export const forgetOpenEditor = (userID: number) => appStorage.removeItem(KEY_OPEN_EDITOR + userID).catch(reportError);

/** Deletes drafts whose works were published although the answer never arrived. */
async function dropPublished(userID: number) {
  const drafts = await readDrafts(userID);
  const published = await Promise.all(drafts.map((draft) => wasPublished(draft).catch(reportError)));
  const gone = drafts.filter((_, index) => published[index]).map((draft) => JSON.stringify(draft));
  // A draft that was changed and saved meanwhile stays.
  if (gone.length) await changeDrafts(userID, (now) => now.filter((draft) => !gone.includes(JSON.stringify(draft))));
}

/** Milliseconds after which the drafts are shown although the service has not answered. */
const PATIENCE = 5000;

/** The user's drafts, newest first. Rejects with an empty list when they cannot be read. */
export async function getCreateDraft(userID: number) {
  await rescueOpenEditor(userID).catch(reportError);
  await inTime(dropPublished(userID).catch(reportError), PATIENCE);
  return readDrafts(userID).catch(() => Promise.reject([]));
}
