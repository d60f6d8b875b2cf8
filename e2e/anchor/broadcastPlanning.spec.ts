import type { Page } from '@playwright/test';
import { DAY, HOUR, MINUTE } from '../../sandbox/durations';
import { STATUS } from '../../sandbox/live/samples';
import { expect, test } from '../helpers/app';
import { choose, DRAFT, OWN, reply } from '../helpers/broadcast';
import { holdAnswers } from '../helpers/gate';
import { liveOf } from '../helpers/liveRoom';
import { press } from '../helpers/touch';

const CREATE = 'POST /c/live';
const SAVE_QUESTION = '是否保存草稿?';
const DELETE_QUESTION = '是否刪除本次預告？';
const REFUSAL = { Code: 1001, message: '請稍後再試' };

/** The storage key of the sample login's drafts. */
const DRAFTS_KEY = 'DRAFT_10001';

/** Opens a draft like the list of drafts does. Returns a function that reads what the editor has saved. */
async function openDraft(page: Page, draft = DRAFT) {
  const saved = await page.evaluateHandle((draftInfo) => {
    const drafts: unknown[] = [];
    const updateDraft = (changed: unknown) => drafts.push(changed);
    globalThis.workbench.push('liveCreate', { isFromDraft: true, draftInfo, updateDraft });
    return drafts;
  }, draft);
  await expect(page.getByPlaceholder('請輸入直播標題')).toHaveValue(draft.theme!);
  return () => saved.jsonValue();
}

const storedDrafts = (page: Page) => page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? '[]'), DRAFTS_KEY);

test.beforeEach(({ app }) => app.signIn());

test('a complete draft becomes a notice, even after refusals, and is then deleted', async ({ app, page, sandbox }) => {
  sandbox.answer('GET /c/liveCategories', {}, { status: 500 });
  const drafts = JSON.stringify([{ ...DRAFT, isPredict: 0 }]);
  await page.evaluate(([key, value]) => localStorage.setItem(key, value), [DRAFTS_KEY, drafts] as const);
  await app.open('DraftBox');
  await page.getByText(DRAFT.theme).click();
  await page.getByRole('button', { name: '直播分類' }).click();
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer('GET /c/liveCategories', ({ usual }) => usual());
  await choose(page, '直播分類', '音樂');
  await page.getByRole('checkbox', { name: '創建預告' }).click();
  await press(page, '創建預告');
  await expect(page.getByText('請選擇發言權限')).toBeVisible();
  await choose(page, '發言權限', '我的粉絲');
  const time = page.getByRole('button', { name: '直播時間' });
  await time.click();
  await press(page, '確定');
  await expect(time).toContainText(/\d{4}\/\d\d\/\d\d \d\d:00/);
  const proposed = await time.evaluate((row) => Date.parse(/\d{4}.*/.exec(row.textContent)![0]));
  // The proposed hour may begin while the test runs.
  expect(proposed).toBeGreaterThan(Date.now() - MINUTE);
  await time.click();
  // The form refuses past times, such as one o'clock of the first day.
  await page.getByRole('option', { name: /日$/ }).last().click();
  await page.getByRole('option', { name: '1時', exact: true }).click();
  await expect(page.getByRole('option', { name: '1時', exact: true, selected: true })).toBeVisible();
  await press(page, '確定');
  await expect(page.getByText(/^\d{4}\/\d\d\/\d\d 01:00$/)).toBeVisible();

  sandbox.answer(CREATE, REFUSAL);
  await press(page, '創建預告');
  await expect(page.getByText(REFUSAL.message)).toBeVisible();
  expect(await storedDrafts(page)).toHaveLength(1);

  sandbox.answer(CREATE, ({ usual }) => usual());
  await press(page, '創建預告');
  await expect(page.getByText('創建成功')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('DraftBox');
  await expect(page.getByText('空空如也')).toBeVisible();
  const [created] = sandbox.world.lives;
  expect(created).toMatchObject({ theme: DRAFT.theme, status: STATUS.notice, categoryId: 2, commentType: 3 });
});

test('a notice whose answer was lost is created once', async ({ page, sandbox }) => {
  await openDraft(page, { ...DRAFT, predictTime: Date.now() + DAY });
  await choose(page, '發言權限', '所有人');
  await page.route(/\/c\/live$/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await press(page, '創建預告');
  await expect(page.getByText('請稍後...')).toBeVisible();
  await expect(page.getByText('創建成功')).toBeVisible();
  expect(sandbox.world.lives.filter(({ theme }) => theme === DRAFT.theme)).toHaveLength(1);
});

test('leaving offers to save a draft only after a change', async ({ app, page, sandbox }) => {
  const expectLeft = () => expect(page.getByPlaceholder('請輸入直播標題')).toHaveCount(0);
  // Categories that cannot load must not count as a change.
  sandbox.answer('GET /c/liveCategories', {}, { status: 500 });
  await openDraft(page);
  await app.pressBack();
  await expectLeft();

  const savedDrafts = await openDraft(page);
  await page.getByPlaceholder('請輸入直播標題').fill('週六讀書會');
  await press(page, '返回');
  await reply(page, SAVE_QUESTION, '保存');
  await expectLeft();
  const edited = { ...DRAFT, theme: '週六讀書會' };
  expect(await savedDrafts()).toEqual([edited]);

  await app.open('liveCreate');
  await page.getByPlaceholder('請輸入直播標題').fill('新的直播');
  await page.getByRole('checkbox', { name: '電商直播' }).click();
  await page.getByRole('button', { name: '添加寶貝' }).click();
  await expect(page.getByText('新增商品')).toBeVisible();
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('liveCreate');
  await expect(page.getByText('新增商品')).toHaveCount(0);
  await app.pressBack();
  await reply(page, SAVE_QUESTION, '保存');
  await expect.poll(() => storedDrafts(page)).toMatchObject([{ theme: '新的直播', kind: 1 }, edited]);
});

test('an unfinished shop live is resumed in the shop room', async ({ app, page, sandbox }) => {
  liveOf(sandbox, OWN.shopNotice).status = STATUS.living;
  await app.open('liveCreate');
  await reply(page, '是否繼續上次的直播？', '繼續');
  const params = { liveId: String(OWN.shopNotice), isContinue: true };
  await expect.poll(() => app.route()).toEqual({ name: 'livePusher', params });
});

test('a notice counts down, starts in its kind of room, and can be deleted', async ({ app, page, sandbox }) => {
  const notice = liveOf(sandbox, OWN.shopNotice);
  await app.open('liveRecordList');
  await page.getByRole('tab', { name: '電商直播' }).click();
  await page.getByText(notice.theme).click();
  await page.clock.setFixedTime(notice.predictTime! - DAY - 2 * HOUR - 3 * MINUTE - 4000);
  await expect(page.getByRole('timer')).toHaveText('01天02時03分04秒');
  await expect(page.getByText('6件宝贝')).toBeVisible();
  await page.clock.setFixedTime(notice.predictTime! + 5000);
  await expect(page.getByRole('timer')).toHaveText('00天00時00分00秒');

  await page.getByText('刪除預告').click();
  await reply(page, DELETE_QUESTION, '確認');
  await expect(page.getByText('刪除成功')).toBeVisible();
  await expect(page.getByText(notice.theme)).toHaveCount(0);
  expect(await app.routeName()).toBe('liveRecordList');

  await app.open('liveNoticeInfoMe', { id: OWN.giftNotice });
  await press(page, '開始直播');
  await expect.poll(() => app.route()).toEqual({ name: 'livePusherGift', params: { liveId: OWN.giftNotice } });
});

test('records load page by page; a notice stays until the service has deleted it', async ({ app, page, sandbox }) => {
  const { lives } = sandbox.world;
  const replay = liveOf(sandbox, OWN.giftReplay);
  lives.push(...Array.from({ length: 13 }, (_, index) => ({ ...replay, id: 4000 + index, theme: `第${index + 1}場` })));
  const notice = page.getByRole('group', { name: liveOf(sandbox, OWN.giftNotice).theme });
  await app.open('liveRecordList');

  sandbox.answer('DELETE /c/live/:id', REFUSAL);
  await notice.getByLabel('刪除預告').click();
  await reply(page, DELETE_QUESTION, '確認');
  await expect(page.getByText(REFUSAL.message)).toBeVisible();
  sandbox.answer('DELETE /c/live/:id', ({ usual }) => usual());
  const showList = holdAnswers(sandbox, 'GET /c/live');
  await notice.getByLabel('刪除預告').click();
  await reply(page, DELETE_QUESTION, '確認');
  await expect(notice).toBeHidden();
  showList();

  await page.getByText('第9場').scrollIntoViewIfNeeded();
  await expect(page.getByText('第13場')).toBeAttached();
});
