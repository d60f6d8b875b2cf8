import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { bodiesOf } from '../helpers/requests';
import { drag } from '../helpers/touch';

const LIST = '/UserHandler/GetFeedbacks';
const PROGRAMMES = '/Screen/ScreenHandler/GetResources';

const fail = (sandbox: Sandbox) => sandbox.answer(LIST, {}, { status: 500 });
const recover = (sandbox: Sandbox) => sandbox.answer(LIST, ({ usual }) => usual());

test.beforeEach(async ({ app, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const [entry] = user.feedbacks;
  const feedback = (ID: number) => ({ ...entry!, ID, Content: `第 ${ID} 條` });
  user.feedbacks = Array.from({ length: 25 }, (_, index) => feedback(index + 1));
  await app.signIn();
});

test('a list whose first page fails says so, and loads once it is online again', async ({ app, page, sandbox }) => {
  fail(sandbox);
  await app.open('FeedbackList');
  await page.getByRole('button', { name: '重試' }).tap();
  await expect.poll(() => sandbox.requests(LIST)).toHaveLength(2);
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  await expect(page.getByText('空空如也')).toBeHidden();
  recover(sandbox);
  await app.setNetwork('cellular');
  await expect(page.getByText('第 1 條')).toBeVisible();
});

test('a failed later page is requested again by its footer or a swipe up', async ({ app, page, sandbox }) => {
  const pages: number[] = [];
  const footer = page.getByRole('button', { name: '加載失敗，點擊重試' });
  sandbox.answer(LIST, ({ body, usual }) => {
    const { Offset } = body as { Offset: number };
    const isRepeated = pages.includes(Offset);
    pages.push(Offset);
    return Offset === 1 || isRepeated ? usual() : { Code: 1001, Msg: '系統繁忙' };
  });
  await app.open('FeedbackList');
  await page.getByText('第 10 條').scrollIntoViewIfNeeded();
  await footer.click();
  await page.getByText('第 20 條').scrollIntoViewIfNeeded();
  await footer.scrollIntoViewIfNeeded();
  expect(pages).toEqual([1, 2, 2, 3]);
  await drag(page, [200, 600], [200, 400]);
  await expect(page.getByText('第 25 條')).toBeAttached();
  expect(pages).toEqual([1, 2, 2, 3, 3]);
});

test('a complete list whose refresh fails says so, and refreshes by a press', async ({ app, page, sandbox }) => {
  const { feedbacks } = sandbox.world.users[0]!;
  const added = feedbacks[5]!;
  feedbacks.length = 5;
  await app.open('FeedbackList');
  await expect(page.getByText('沒有更多了')).toBeVisible();
  feedbacks.unshift(added);
  fail(sandbox);
  await drag(page, [200, 200], [200, 500]);
  const footer = page.getByRole('button', { name: '加載失敗，點擊重試' });
  await footer.waitFor();
  // Only the footer reloads a complete list, not a tap on its rows.
  await page.touchscreen.tap(200, 700);
  sandbox.answer(LIST, { Code: 1001, Msg: '系統繁忙' });
  await footer.click();
  await expect(page.getByText('系統繁忙')).toBeVisible();
  recover(sandbox);
  await footer.click();
  await expect(page.getByText('第 6 條')).toBeVisible();
  expect(sandbox.requests(LIST)).toHaveLength(4);
});

test('a pull shows why the part above a list could not be loaded again', async ({ app, page, sandbox }) => {
  for (const [route, params, path] of [
    ['walletMaxDetail', { type: 2, name: '金幣' }, '/UserHandler/HoneyStat'],
    ['SelfMedia', { ID: 10002 }, '/UserHandler/GetHeadlineUserInfo'],
    ['microNewsSelf', { ItemInfo: { ID: 10004 } }, '/UserHandler/GetHeadlineUserInfo'],
    ['team', undefined, '/UserHandler/GetBeeStat'],
  ] as const) {
    const earlier = sandbox.requests(path).length;
    await app.open(route, params);
    await expect.poll(() => sandbox.requests(path).length).toBeGreaterThan(earlier);
    await expect.poll(app.awaited).toBeUndefined();
    await expect(page.getByText('沒有更多了').last()).toBeAttached();
    sandbox.answer(path, { Code: 1001, Msg: `${route}: 系統繁忙` });
    await drag(page, [200, 330], [200, 700]);
    await expect(page.getByText(`${route}: 系統繁忙`)).toBeVisible();
    sandbox.answer(path, ({ usual }) => usual());
  }
});

test('null empties a list that had rows', async ({ app, page, sandbox }) => {
  await app.open('FeedbackList');
  await page.getByText('第 1 條').click({ trial: true });
  sandbox.answer(LIST, { Code: 1000, Feedbacks: null });
  await drag(page, [200, 200], [200, 500]);
  await expect(page.getByText('空空如也')).toBeVisible();
});

test('a long list keeps its place while another screen covers it', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const [entry] = user.history;
  const watched = (ID: number) => ({ ...entry!, ID, Resource: { ...entry!.Resource, Name: `第 ${ID} 部` } });
  user.history = Array.from({ length: 60 }, (_, index) => watched(index + 1));
  await app.open('videoHistory');
  for (const row of [10, 20, 30, 35]) await page.getByText(`第 ${row} 部`).scrollIntoViewIfNeeded();

  await app.open('FeedbackList');
  await expect(page.getByText('第 1 條')).toBeVisible();
  // One row less, to show that the list has been loaded again meanwhile.
  user.history.splice(33, 1);
  await app.pressBack();
  await expect(page.getByText('第 34 部')).toBeHidden();
  await expect.poll(app.awaited).toBeUndefined();
  await expect(page.getByText('第 35 部')).toBeInViewport();
});

test.describe('on a screen that is shorter than the first page', () => {
  test.use({ viewport: { width: 390, height: 500 } });

  test('a list that keeps its place loads more when its end is reached at once', async ({ app, page, sandbox }) => {
    // Scrolls to the end as soon as the first rows are there, before the list watches for it.
    await page.evaluate((firstProgramme) => {
      new MutationObserver((_, observer) => {
        const texts = [...document.querySelectorAll('[dir="auto"]')];
        let view = texts.find(({ textContent }) => textContent === firstProgramme) ?? null;
        while (view && getComputedStyle(view).overflowY !== 'auto') view = view.parentElement;
        if (!view) return;
        view.scrollTop = view.scrollHeight;
        observer.disconnect();
      }).observe(document.body, { childList: true, subtree: true });
    }, '最後一班渡輪');
    await app.open('Classify');
    await expect.poll(() => bodiesOf(sandbox, PROGRAMMES)).toContainEqual(expect.objectContaining({ Offset: 2 }));
  });
});
