import type { Page } from '@playwright/test';
import { CLOSED } from '../../sandbox/live/lives';
import { STATUS } from '../../sandbox/live/samples';
import { expect, test } from '../helpers/app';
import { OWN } from '../helpers/broadcast';
import { gate, holdAnswers } from '../helpers/gate';
import { liveOf, LIVES } from '../helpers/liveRoom';
import { press, pressTogether } from '../helpers/touch';
import { expectMoving, expectStill } from '../helpers/video';

/** A live's card, whose texts stand beside the button with its title. */
const card = (page: Page, theme: string) => page.getByRole('button', { name: theme }).locator('..');

const tab = (page: Page, list: string, name: string) =>
  page.getByRole('tablist', { name: list, exact: true }).getByRole('tab', { name });
const choose = (page: Page, list: string, name: string) => tab(page, list, name).click();

const openSquare = (page: Page) => page.getByRole('tab', { name: '直播', exact: true }).click();

test.describe('in the news tab', () => {
  test.use({ hasNews: true });

  test('the square lists lives by tab and category, and ignores late answers', async ({ app, page, sandbox }) => {
    await app.signIn();
    // Holds back the answer to the first request, which is sent before the categories have loaded.
    const late = gate();
    sandbox.answer('GET /c/livePlayer', async ({ query, usual }) => {
      if (query.kind === '2' && !query.categoryId) await late.opened;
      return usual();
    });
    const queries = () => sandbox.requests('GET /c/livePlayer').map(({ query }) => query);
    await openSquare(page);
    await expect(card(page, '三隻貓的下午茶時間')).toContainText('人在看');

    await choose(page, '直播分類', '電商');
    await expect(card(page, '曉彤的旅行背囊清單')).toContainText('開始直播');
    await page.clock.install();
    late.open();
    await app.letTimePass();
    await expect(card(page, '三隻貓的下午茶時間')).toBeHidden();
    await choose(page, '直播', '熱門');
    await expect.poll(queries).toContainEqual({ pageNo: '1', pageSize: '10', focus: '2', kind: '1' });

    await choose(page, '直播', '關註');
    await expect(card(page, '《潮汐》不插電小型演唱會')).toContainText('直播回放');
    await expect(page.getByRole('tab', { name: '電商' })).toBeHidden();
    await choose(page, '直播', '推薦');
    await expect(page.getByRole('tab', { name: '電商' })).toHaveAttribute('aria-selected', 'true');
  });

  test('a card in the square opens its room, and its anchor a page', async ({ app, page }) => {
    await app.signIn();
    await openSquare(page);
    await choose(page, '直播分類', '電商');
    await press(page, '蘇菲做手工');
    const params = { id: LIVES.shop, userId: 10013 };
    await expect.poll(() => app.route()).toEqual({ name: 'liveAnchorUserinfo', params });
    await app.pressBack();
    await card(page, '家居好物專場').click();
    await expect.poll(() => app.route()).toMatchObject({ name: 'livePlayer', params: { id: LIVES.shop } });
  });

  test('a tab and a category pressed together both count; the mall leads to shop lives', async ({ app, page }) => {
    await app.signIn();
    await openSquare(page);
    await choose(page, '直播分類', '電商');
    await expect(card(page, '家居好物專場')).toBeVisible();
    await pressTogether(tab(page, '直播', '熱門'), tab(page, '直播分類', '音樂'));
    await expect(tab(page, '直播', '熱門')).toHaveAttribute('aria-selected', 'true');
    await expect(tab(page, '直播分類', '音樂')).toHaveAttribute('aria-selected', 'true');
    await expect(card(page, '家居好物專場')).toBeHidden();
    await choose(page, '直播', '關註');
    await expect(tab(page, '直播分類', '音樂')).toBeHidden();

    await page.getByRole('tab', { name: 'MALL' }).click();
    await page.getByText('更多直播').click();
    await expect(card(page, '曉彤的旅行背囊清單')).toBeInViewport();
  });

  test('without categories the square shows shop lives, whose rooms need a login', async ({ app, page, sandbox }) => {
    sandbox.answer('GET /c/liveCategories', []);
    await openSquare(page);
    await card(page, '家居好物專場').click();
    await expect.poll(() => app.routeName()).toBe('Login');
  });
});

test('anchors start their own notice from the entertainment list', async ({ app, page }) => {
  await app.signIn();
  await app.open('giftLive');
  await expect(card(page, '陽台換盆')).toContainText('休息中');
  await card(page, '曉彤的週末漫遊').click();
  await press(page, '確認');
  await expect.poll(() => app.route()).toEqual({ name: 'livePusherGift', params: { liveId: OWN.giftNotice } });
});

test('an announced live that has begun opens its room, unless the user has left', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('giftLive');
  const notice = card(page, '睡前陪你讀十頁書');
  await expect(notice).toContainText('預告');
  liveOf(sandbox, LIVES.giftNotice).status = STATUS.living;
  const release = holdAnswers(sandbox, 'GET /c/livePlayer/info/:id');
  await notice.click();
  await expect.poll(() => sandbox.requests('GET /c/livePlayer/info/:id')).toHaveLength(1);
  await app.open('about');
  release();
  await app.letTimePass();
  expect(await app.routeName()).toBe('about');

  await app.pressBack();
  await notice.click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'livePlayerGift', params: { id: LIVES.giftNotice } });
});

test('a live in the feed plays unless it is closed, and opens its room', async ({ app, page, sandbox }) => {
  // Without the main service's rooms, the feed begins with a shop live.
  sandbox.world.liveRooms = [];
  await app.signIn();
  await page.getByRole('tab', { name: '短視頻' }).click();
  await page.getByRole('tab', { name: '直播', exact: true }).last().click();
  await expect(page.getByText('@蘇菲做手工')).toBeInViewport();
  await expectMoving(page);
  await expect.poll(() => [...sandbox.world.guests].map(({ live }) => live.id)).toContain(LIVES.shop);

  sandbox.tellRoom(LIVES.shop, 'failureMessage', CLOSED);
  await expect(page.getByText('已關閉', { exact: true })).toBeInViewport();
  await expectStill(page);
  // A new connection means that the live is open again.
  sandbox.tellRoom(LIVES.shop, 'conn', { likeNum: 0, popularValue: 0 });
  await expectMoving(page);
  await page.getByRole('button', { name: '進入直播' }).first().click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'livePlayer', params: { id: LIVES.shop } });
});
