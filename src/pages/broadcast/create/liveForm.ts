import { LIVE_KIND } from '#/features/liveRoom';
import type { CreateDraft } from '#/features/publishing';
import type { LiveCategory, LiveKind, NewLive } from '#/net/contract/liveRooms';

export type LiveDraft = Extract<CreateDraft, { category: 4 }>;

/** The form's values. Hidden ones are kept: those of the other kind of live, and the time while the notice is off. */
export interface LiveForm {
  theme: string;
  imageUrl: string;
  kind: LiveKind;
  categoryIds: Partial<Record<LiveKind, number>>;
  sitemIds?: number[];
  commentType?: number;
  isNotice: boolean;
  predictTime?: number;
}

export const sellsProducts = ({ kind }: LiveForm) => kind === LIVE_KIND.shop;

export function formOf(draft: LiveDraft | undefined): LiveForm {
  if (!draft) return { theme: '', imageUrl: '', kind: LIVE_KIND.entertainment, categoryIds: {}, isNotice: false };
  const kind = draft.isGiftLive ? LIVE_KIND.entertainment : LIVE_KIND.shop;
  return {
    theme: draft.theme ?? '',
    imageUrl: draft.imageUrl ?? '',
    kind,
    categoryIds: { [kind]: draft.categoryId },
    // `Choices` writes '0件宝贝' for an empty list, but '0件寶貝' for a missing one, as on a new form.
    sitemIds: draft.isGiftLive ? undefined : draft.sitemIds || [],
    isNotice: draft.isPredict === 1,
    predictTime: draft.predictTime || undefined,
  };
}

/** Drafts lack the `commentType`. In an entertainment live `sitemIds` is '', without a notice `predictTime` is 0. */
export function toDraft(form: LiveForm, createTime: number): LiveDraft {
  const { theme, imageUrl, kind, categoryIds, sitemIds, isNotice, predictTime } = form;
  // An empty list would count as input in `isWorthSaving`.
  const chosenIds = sitemIds?.length ? sitemIds : undefined;
  return {
    createTime,
    category: 4,
    isGiftLive: !sellsProducts(form),
    theme,
    imageUrl,
    categoryId: categoryIds[kind],
    kind,
    sitemIds: sellsProducts(form) ? chosenIds : '',
    isPredict: isNotice ? 1 : 0,
    predictTime: isNotice ? (predictTime ?? null) : 0,
  };
}

/** Whether a draft would keep a change. On a new form, choosing the kind of live or a notice alone does not count. */
export function isWorthSaving(form: LiveForm, draft: LiveDraft | undefined) {
  const entered = toDraft(form, 0);
  if (draft) return JSON.stringify(entered) !== JSON.stringify(toDraft(formOf(draft), 0));
  return [entered.theme, entered.imageUrl, entered.categoryId, entered.sitemIds, entered.predictTime].some(Boolean);
}

/** The first error in the form: a required field that is empty, or a notice's time that has passed. */
export function faultOf(form: LiveForm, offered: LiveCategory[] = []) {
  // The service may no longer offer the category of a draft.
  const hasCategory = offered.some(({ id }) => id === form.categoryIds[form.kind]);
  if (!form.imageUrl) return '請上傳封面圖';
  if (!form.theme) return '請輸入直播標題~';
  if (sellsProducts(form)) {
    if (!form.sitemIds?.length) return '請選擇寶貝';
    if (!hasCategory) return '請選擇直播標簽';
  } else {
    if (!hasCategory) return '請選擇直播分類';
    if (!form.commentType) return '請選擇發言權限';
  }
  if (form.isNotice && (form.predictTime ?? 0) <= Date.now()) return '請選擇直播時間';
}

/** Converts a complete form to the request that creates the live. */
export function toNewLive(form: LiveForm): NewLive {
  const { theme, imageUrl, kind, categoryIds, commentType, sitemIds, isNotice, predictTime } = form;
  return {
    theme,
    imageUrl,
    categoryId: categoryIds[kind]!,
    isPredict: isNotice ? 1 : 0,
    kind,
    synopsis: '歡迎直播間的寶子們...',
    commentType,
    giftType: sellsProducts(form) ? 2 : 1,
    ...(sellsProducts(form) && { sitemIds }),
    ...(isNotice && { predictTime }),
  };
}

export interface FormPartProps {
  form: LiveForm;
  onChange: (changed: Partial<LiveForm>) => void;
}
