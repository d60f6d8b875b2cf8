import type { Page } from '@playwright/test';
import { expect, test } from './app';

const ofTheTabs = [
  '/c/liveGifts',
  '/c/gathers',
  '/c/regions/all',
  '/Util/UtilHandler/GetSysConfig',
  '/Util/UtilHandler/GetAppVersion',
];
const ofTheShell = [
  '/Item/ItemHandler/GetCategory',
  '/c/banners',
  '/UserHandler/GetItemsCategory',
  '/Screen/ScreenHandler/GetBannerAndData',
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
  await expect.poll(() => paths).toEqual([...ofTheTabs, '/c/sysconfigs/all', ...ofTheShell, '/UserHandler/UpdateJgID']);

  await app.signIn();
  await expect.poll(() => paths).toContain('/c/stats/my');
  paths = await listen(page);
  await app.start();
  await expect
    .poll(() => paths)
    .toEqual([
      ...ofTheTabs,
      '/UserHandler/TaskReward',
      '/UserHandler/GetUserInfo',
      '/c/tt/token2token',
      '/UserHandler/AmountStat',
      ...ofTheShell,
      '/UserHandler/GetUserMessageStat',
      '/UserHandler/UpdateJgID',
      '/UserHandler/GetChatUserSign',
      '/c/my/info',
      '/c/stats/my',
      '/c/sysconfigs/all',
    ]);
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

test('a screen whose code cannot be fetched says so and loads when it can', async ({ app, page }) => {
  const code = '**/CountryScreen-*.js';
  await page.route(code, (route) => route.abort());
  await app.start();
  await app.open('CountryPage');
  await expect(page.getByText('頁面加載失敗')).toBeVisible();
  await page.unroute(code);
  await page.getByRole('button', { name: '重新加載' }).click();
  await expect(page.getByText('+853')).toBeVisible();
});
