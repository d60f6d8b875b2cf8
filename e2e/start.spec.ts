import type { Page } from '@playwright/test';
import { expect, test } from './app';

const shared = [
  '/Item/ItemHandler/GetCategory',
  '/c/banners',
  '/UserHandler/GetItemsCategory',
  '/Screen/ScreenHandler/GetBannerAndData',
];
const afterTheTabs = [
  '/c/liveGifts',
  '/c/gathers',
  '/c/regions/all',
  '/Util/UtilHandler/GetSysConfig',
  '/Util/UtilHandler/GetAppVersion',
];

/** What the next start of the app asks the two services for, in its order. */
async function listen(page: Page) {
  await page.goto('about:blank');
  const paths: string[] = [];
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (/^\/(tt|api)\//.test(pathname)) paths.push(pathname.replace(/^\/(tt|api)/, ''));
  });
  return paths;
}

test('a cold start asks for everything once, in order', async ({ app, page }) => {
  let paths = await listen(page);
  await app.start();
  await expect.poll(() => paths).toEqual([...shared, '/UserHandler/UpdateJgID', ...afterTheTabs, '/c/sysconfigs/all']);

  await app.signIn();
  await expect.poll(() => paths).toContain('/c/stats/my');
  paths = await listen(page);
  await app.start();
  // The code that asks for the tasks is fetched first, so they have no fixed place.
  const tasks = '/UserHandler/TaskReward';
  await expect.poll(() => paths).toContain(tasks);
  await expect
    .poll(() => paths.filter((path) => path !== tasks))
    .toEqual([
      ...shared,
      '/UserHandler/AmountStat',
      '/UserHandler/GetUserMessageStat',
      '/UserHandler/UpdateJgID',
      '/UserHandler/GetChatUserSign',
      ...afterTheTabs,
      '/UserHandler/GetUserInfo',
      '/c/tt/token2token',
      '/c/my/info',
      '/c/stats/my',
      '/c/sysconfigs/all',
    ]);
  await expect.poll(() => paths).toContain(task);
  await page.waitForTimeout(1000);
  expect(new Set(paths).size).toBe(paths.length);
});

test('nothing is asked before the connection is known; its change asks again', async ({ app, page }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { configurable: true, value: undefined }));
  const paths = await listen(page);
  await app.start();
  await expect(page.getByRole('tab', { name: '首頁' })).toBeVisible();
  await page.waitForTimeout(500);
  expect(paths).toEqual([]);

  await app.setNetwork('wifi');
  await expect.poll(() => paths).toContain('/c/sysconfigs/all');
  await app.setNetwork('cellular');
  await expect.poll(() => paths.filter((path) => path === '/c/sysconfigs/all')).toHaveLength(2);
});

test('the first tab shows while every service is silent', async ({ app, page }) => {
  await page.route(/\/(tt|api)\//, () => {});
  await app.start();
  await expect(page.getByText('即將開放')).toBeVisible({ timeout: 3000 });
});
