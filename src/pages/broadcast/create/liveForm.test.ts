import { LIVE_KIND } from '#/features/liveRoom';
import { faultOf, formOf, isWorthSaving, type LiveDraft, type LiveForm, toDraft, toNewLive } from './liveForm';

const { shop, entertainment } = LIVE_KIND;
const MUSIC = 3;
const TOYS = 11;
const OFFERED = [MUSIC, TOYS].map((id) => ({ id, name: '', extra: '' }));
const FULL: LiveForm = {
  theme: '晚安',
  imageUrl: 'cover.jpg',
  kind: entertainment,
  categoryIds: { [shop]: TOYS, [entertainment]: MUSIC },
  sitemIds: [501],
  commentType: 1,
  isNotice: false,
  predictTime: Date.UTC(2100, 0),
};

test.each<[Partial<LiveForm>, string | undefined]>([
  [{ imageUrl: '', theme: '' }, '請上傳封面圖'],
  [{ theme: '', categoryIds: {} }, '請輸入直播標題~'],
  [{ categoryIds: { [shop]: TOYS }, commentType: undefined }, '請選擇直播分類'],
  [{ categoryIds: { [entertainment]: 99 } }, '請選擇直播分類'],
  [{ commentType: undefined, isNotice: true, predictTime: undefined }, '請選擇發言權限'],
  [{ kind: shop, sitemIds: [], categoryIds: {} }, '請選擇寶貝'],
  [{ kind: shop, categoryIds: { [entertainment]: MUSIC } }, '請選擇直播標簽'],
  [{ isNotice: true, predictTime: undefined }, '請選擇直播時間'],
  [{ isNotice: true, predictTime: 1 }, '請選擇直播時間'],
  [{ isNotice: true }, undefined],
  [{ kind: shop, commentType: undefined }, undefined],
])('the first error of a form with %j is %s', (change, fault) => {
  expect(faultOf({ ...FULL, ...change }, OFFERED)).toBe(fault);
});

test("the other kind's choices and a time without a notice are neither sent nor saved", () => {
  const common = { theme: '晚安', imageUrl: 'cover.jpg', categoryId: MUSIC, kind: entertainment, isPredict: 0 };
  const sent = { synopsis: '歡迎直播間的寶子們...', commentType: 1, giftType: 1 };
  const saved = { createTime: 7, category: 4, isGiftLive: true, sitemIds: '', predictTime: 0 };
  expect(toNewLive(FULL)).toEqual({ ...common, ...sent });
  expect(toDraft(FULL, 7)).toEqual({ ...common, ...saved });
});

test.each<[Partial<LiveForm>, boolean]>([
  [{ kind: shop, commentType: 2, isNotice: true }, false],
  [{ predictTime: 1, sitemIds: [501], categoryIds: { [shop]: TOYS } }, false],
  [{ categoryIds: { [entertainment]: MUSIC } }, true],
  [{ isNotice: true, predictTime: 1 }, true],
  [{ kind: shop, sitemIds: [501] }, true],
  [{ imageUrl: 'cover.jpg' }, true],
])('a new form with %j is worth saving: %s', (change, isWorth) => {
  expect(isWorthSaving({ ...formOf(undefined), ...change }, undefined)).toBe(isWorth);
});

test.each<Partial<LiveForm>>([
  {},
  { kind: shop },
  { kind: shop, sitemIds: [] },
  { isNotice: true, predictTime: undefined },
])('a stored draft of %j comes back as it was, and is worth saving again once a stored value changes', (change) => {
  const stored: LiveDraft = JSON.parse(JSON.stringify(toDraft({ ...FULL, ...change }, 7)));
  const form = formOf(stored);
  expect(JSON.stringify(toDraft(form, 7))).toBe(JSON.stringify(stored));
  expect(isWorthSaving({ ...form, commentType: 3 }, stored)).toBe(false);
  expect(isWorthSaving({ ...form, categoryIds: {} }, stored)).toBe(true);
});
