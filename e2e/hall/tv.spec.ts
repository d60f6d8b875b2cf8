import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect, test } from '../helpers/app';
import { bodiesOf } from '../helpers/requests';
import { lines, members, message, say, tab } from '../helpers/roomChat';
import { press } from '../helpers/touch';
import { expectMoving, expectStill, keepBars, videos } from '../helpers/video';

const programmes = (page: Page) => page.getByRole('list', { name: '節目單' }).getByRole('listitem');

/** The date in a request for a channel's programmes. */
const dayOf = ({ body }: { body: unknown }) => (body as { Condition: { Date: string } }).Condition.Date;

/** The film channel's index. Only members can watch it, whose `Level` is 2. */
const FILMS = 1;

/** Opens the film channel as a user without a membership, whom the app loads by signing in again. */
async function openFilmsUnpaid(app: App, { world }: Sandbox) {
  const { info } = world.users[0]!;
  info.Level = 1;
  await app.signIn();
  await app.open('TVDetail', { index: FILMS });
  return info;
}

test.beforeEach(({ app }) => app.signIn());

test('another channel changes picture, chat and playbill, and leaving ends them', async ({ app, page, sandbox }) => {
  sandbox.world.roomMessages.set('tv_3', [message('生活台的話')]).set('tv_4', [message('體育台的話')]);
  // The channel is found by its ID although its index has changed.
  await app.open('TVDetail', { tvInfo: { ID: 3 }, index: 40 });
  await expectMoving(page);
  await expect(lines(page)).toHaveText(['阿明：生活台的話']);
  await tab(page, '節目單').click();
  await expect(tab(page, '生活台')).toHaveAttribute('aria-selected', 'true');
  await expect(programmes(page).filter({ hasText: '離島日記' })).not.toHaveCount(0);

  sandbox.answer('/TVHandler/GetTVTurns', undefined, { drop: true });
  await tab(page, '體育台').click();
  await expect(page.getByText('加載失敗')).toBeVisible();
  await expect(programmes(page)).toHaveCount(0);
  sandbox.answer('/TVHandler/GetTVTurns', ({ usual }) => usual());
  await press(page, '重試');
  await expect(programmes(page).filter({ hasText: '球迷熱線' })).not.toHaveCount(0);

  await expect.poll(() => [members(sandbox, 'tv_3'), members(sandbox, 'tv_4')]).toEqual([0, 1]);
  say(sandbox, 'tv_4', '進球了');
  await tab(page, '聊天室').click();
  await expect(lines(page)).toHaveText(['阿明：體育台的話', '阿明：進球了']);
  await expect.poll(() => bodiesOf(sandbox, '/TVHandler/TVStat')).toEqual([3, 4].map((ID) => ({ kind: 1, ID })));

  await press(page, '返回');
  await expect.poll(() => members(sandbox, 'tv_4')).toBe(0);
  await expect.poll(() => videos(page)).toEqual([]);
});

test('a paused player plays again when another channel is chosen', async ({ app, page }) => {
  await keepBars(page);
  await app.open('TVDetail', { tvInfo: { ID: 3 } });
  await expectMoving(page);
  await press(page, '暫停');
  await expectStill(page);
  await tab(page, '節目單').click();
  await tab(page, '體育台').click();
  await expectMoving(page);
});

test('the playbill follows the clock, also into the next day', async ({ app, page, sandbox }) => {
  await page.clock.install({ time: '2026-03-08T19:50:00+08:00' });
  await app.start();
  await app.open('TVDetail', { index: 0 });
  await tab(page, '節目單').click();
  const running = programmes(page).filter({ hasText: '熱播中' });
  const next = running.locator('xpath=following::*[@role="listitem"][1]');
  await expect(running).toBeInViewport();
  await expect(next).toContainText('20:00');

  await page.clock.fastForward('00:15:00');
  await expect(next).toContainText('21:00');

  // Each day's playbill is loaded with the next one. If only that is refused, the current one stays visible.
  sandbox.answer('/TVHandler/GetTVTurns', (request) =>
    dayOf(request) === '2026-03-10' ? { Code: 1001, Msg: '節目單尚未公佈' } : request.usual(),
  );
  await page.clock.fastForward('04:00:00');
  await expect(page.getByText('節目單尚未公佈')).toBeVisible();
  await expect(next).toContainText('02:00');
  const days = sandbox.requests('/TVHandler/GetTVTurns').map(dayOf);
  expect(days.sort()).toEqual(['2026-03-08', '2026-03-09', '2026-03-09', '2026-03-10']);
});

test('a channel for members offers the membership, and plays once it is bought', async ({ app, page, sandbox }) => {
  sandbox.world.roomMessages.set('tv_2', [message('好片')]);
  const info = await openFilmsUnpaid(app, sandbox);
  await expect(lines(page)).toHaveText(['阿明：好片']);
  await press(page, '付費會員專享');
  await expect.poll(() => app.routeName()).toBe('vip');

  Object.assign(info, { Level: 2, VipExpire: '2099-01-01T00:00:00Z' });
  sandbox.answer('/TVHandler/GetTV', { Code: 1001, Msg: '頻道維護中' });
  // Simulates a purchase on this screen.
  await page.evaluate(() => (workbench.route()?.params as { callback(): void }).callback());
  await app.pressBack();
  await expect(page.getByText('頻道維護中')).toBeVisible();
  // The page shows it once, or not while it loads. A second one would be a toast, hiding the one about the payment.
  expect(await page.getByText('頻道維護中').count()).toBeLessThan(2);
  sandbox.answer('/TVHandler/GetTV', ({ usual }) => usual());
  await press(page, '重試');
  await expectMoving(page);
  await expect(lines(page)).toHaveText(['阿明：好片']);
});

test('a channel without a stream asks members for no payment', async ({ app, page, sandbox }) => {
  sandbox.world.tvChannels[FILMS]!.SourceURL = '';
  await app.open('TVDetail', { index: FILMS });
  await expect(page.getByText('暫無播放資源')).toBeVisible();
});

test('a membership that is booked late opens the channel, too', async ({ app, page, sandbox }) => {
  const info = await openFilmsUnpaid(app, sandbox);
  await press(page, '付費會員專享');
  await expect(page.getByText('超級會員：尚未開通')).toBeVisible();
  await app.pressBack();
  info.Level = 2;
  // The purchase screen loads the user's record again.
  await press(page, '付費會員專享');
  await expect(page.getByText(/到期$/)).toBeVisible();
  await app.pressBack();
  await expectMoving(page);
});

test('full screen covers the page, and no hidden draft is left to be sent', async ({ app, page }) => {
  await keepBars(page);
  await app.open('TVDetail');
  await press(page, '我來說兩句');
  await page.getByPlaceholder('我來說兩句').fill('寫到一半');
  await press(page, '全屏');
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(() => page.locator('video').boundingBox()).toEqual({ x: 0, y: 0, width: 844, height: 390 });
  await expect(page.getByRole('textbox')).toHaveCount(0);

  await app.pressBack();
  await page.setViewportSize({ width: 390, height: 844 });
  await press(page, '我來說兩句');
  await press(page, '發佈');
  await expect(page.getByText('評論不能為空')).toBeVisible();
});
