import { MINUTE } from '../../sandbox/durations';
import { expect, test } from '../helpers/app';
import { selectKind } from '../helpers/shortVideo';
import { expectNoToast, expectToast } from '../helpers/toasts';

const HALF_AN_HOUR = 30 * MINUTE;

test.beforeEach(async ({ app, page }) => {
  await page.clock.install();
  await app.start();
});

test('the app restarts after more than half an hour in the background', async ({ app, page }) => {
  await app.stopClock();
  let starts = 0;
  page.on('framenavigated', () => (starts += 1));

  await app.setActive(false);
  await page.clock.runFor(HALF_AN_HOUR);
  await app.setActive(true);
  await app.letTimePass();
  expect(starts).toBe(0);
  // While this is set, players show no video.
  expect(await page.evaluate(() => workbench.state().mainReducer.appBackgroundStatus)).toBe(false);

  await app.setActive(false);
  await page.clock.runFor(HALF_AN_HOUR + 1);
  await app.setActive(true);
  await expect.poll(() => starts).toBe(1);
});

test('a restart after a long time in the background saves an unfinished text', async ({ app, page, sandbox }) => {
  const { ID } = sandbox.world.users[0]!.info;
  await app.signIn();
  await app.open('microNewsCreate');
  await page.getByPlaceholder('分享妳此刻的想法').fill('山頂看日出');
  await app.setActive(false);
  await page.clock.runFor(HALF_AN_HOUR + 1);
  const restarted = page.waitForEvent('framenavigated');
  await app.setActive(true);
  await restarted;
  await expect.poll(() => page.evaluate((key) => localStorage.getItem(key), `DRAFT_${ID}`)).toContain('山頂看日出');
});

test('unread notices are asked for every half a minute while the app is in front', async ({ app, page, sandbox }) => {
  const polls = () => sandbox.requests('/UserHandler/GetUserMessageStat').length;
  await app.letTimePass(60_000);
  expect(polls()).toBe(0);

  await app.signIn();
  await expect.poll(polls).toBe(1);
  await page.clock.runFor(30_000);
  await expect.poll(polls).toBe(2);
  await page.clock.runFor(30_000);
  await expect.poll(polls).toBe(3);

  await app.setActive(false);
  await app.letTimePass(60_000);
  expect(polls()).toBe(3);
  await app.setActive(true);
  await expect.poll(polls).toBe(4);
});

test('requests that the app sends by itself show no errors', async ({ app, context, page, sandbox }) => {
  const afterSignIn = [
    '/UserHandler/GetUserMessageStat',
    '/UserHandler/TaskReward',
    '/UserHandler/UpdateJgID',
    '/UserHandler/GetUserInfo',
    '/UserHandler/AmountStat',
    '/UserHandler/GetItemsCategory',
    'GET /c/my/info',
  ] as const;
  const DRIVE = '/UserHandler/GetNetworkDiskFile';
  const afterReconnecting = ['GET /c/banners', 'GET /c/gathers', '/Util/UtilHandler/GetAppVersion', DRIVE] as const;
  for (const path of [...afterSignIn, ...afterReconnecting])
    sandbox.answer(path, { Code: 500, Msg: 'panic' }, { status: 500 });
  // Covers the news tab, which shows when its own channels fail to load.
  await app.open('Login');
  await app.signIn();
  await app.letTimePass();
  // The app requests the drive's files only after the user's profile has loaded.
  sandbox.answer('/UserHandler/GetUserInfo', ({ usual }) => usual());
  await context.setOffline(true);
  await context.setOffline(false);
  await expect.poll(() => sandbox.requests('GET /c/gathers').length).toBeGreaterThan(1);
  await expect.poll(() => sandbox.requests(DRIVE).length).toBeGreaterThan(0);
  await app.letTimePass();
  await expect(page.getByText('服務器異常錯誤')).toHaveCount(0);
});

test('two presses of the back key end the app on its first tab only', async ({ app, page }) => {
  const hint = '再次滑動退出應用';
  // The browser's back button works as the back key only after a click.
  await page.getByRole('tab', { name: '首頁' }).click();
  // Before the first navigation, the key keeps its default effect.
  await app.pressBack();
  await app.letTimePass();
  await expectNoToast(page, hint);

  await app.open('ArticleDetail', { ID: 1001 });
  await app.open('VideoDetail', { ID: 2001 });
  await app.pressBack();
  await app.pressBack();
  await expectNoToast(page, hint);
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await selectKind(page, 'MALL');
  await app.pressBack();
  await expectNoToast(page, hint);
  await expect.poll(() => app.routeName()).toBe('HomeNews');

  await app.pressBack();
  await expectToast(page, hint);
  // After three seconds, the next press counts as the first one again.
  await app.pressBack();
  await expect(page.getByText(hint)).toBeVisible();
  expect(page.url()).toContain('127.0.0.1');
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});
