import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';

// What a start requests. Within each list, except `ofTheUser`, the order counts.
const ofTheFirstTab = ['/UserHandler/GetSearchs', '/UserHandler/GetItemsCategory'];
const ofAllScreens = [
  '/c/liveGifts',
  '/c/gathers',
  '/c/regions/all',
  '/Util/UtilHandler/GetSysConfig',
  '/Util/UtilHandler/GetAppVersion',
];
const ofTabMenus = [
  '/Item/ItemHandler/GetCategory',
  '/c/banners',
  '/UserHandler/GetItemsCategory',
  '/Screen/ScreenHandler/GetBannerAndData',
];

const ofTheAccount = ['/UserHandler/GetUserInfo', '/c/tt/token2token', '/c/my/info', '/c/stats/my'];
const ofTheUser = [
  '/UserHandler/TaskReward',
  '/UserHandler/AmountStat',
  '/UserHandler/GetUserMessageStat',
  '/UserHandler/GetChatUserSign',
  '/UserHandler/GetNetworkDiskFile',
  '/UserHandler/GetAttentions',
];
// When a user starts the app, `sysconfigs/all` and `UpdateJgID` may come at any time.
const ofAGuest = [...ofTheFirstTab, ...ofAllScreens, '/c/sysconfigs/all', ...ofTabMenus, '/UserHandler/UpdateJgID'];

/** Records the requests of the app's next start, in order. */
async function listen(page: Page) {
  await page.goto('about:blank');
  const paths: string[] = [];
  await page.exposeFunction('noteRequest', (pathname: string) => {
    if (/^\/(tt|api)\//.test(pathname)) paths.push(pathname.replace(/^\/(tt|api)/, ''));
  });
  // Recorded inside the page, because the browser may send requests in a different order.
  await page.addInitScript(() => {
    const { fetch: send, noteRequest } = window as typeof window & { noteRequest(pathname: string): void };
    window.fetch = (address, settings) => {
      noteRequest(new URL(String(address), location.href).pathname);
      return send(address, settings);
    };
  });
  return paths;
}

const sorted = (paths: string[]) => [...paths].sort();

test('a guest’s cold start asks for everything once, in order', async ({ app, page }) => {
  await page.clock.install();
  const paths = await listen(page);
  await app.start();
  await expect.poll(() => paths).toEqual(ofAGuest);

  await app.signIn();
  await expect.poll(() => paths).toContain('/c/stats/my');
  // The device registers for notifications again, now for the user.
  await expect.poll(() => paths.filter((path) => path === '/UserHandler/UpdateJgID')).toHaveLength(2);
});

test('a user’s cold start asks for everything once, each series in order', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn();
  await app.letTimePass();
  const paths = await listen(page);
  await app.start();
  const all = sorted([...ofAGuest, ...ofTheAccount, ...ofTheUser]);
  await expect.poll(() => sorted(paths)).toEqual(all);
  await page.clock.runFor(2000);
  expect(sorted(paths)).toEqual(all);
  // The first tab and the menus are one series, since both request `GetItemsCategory`.
  for (const series of [[...ofTheFirstTab, ...ofAllScreens, ...ofTabMenus], ofTheAccount]) {
    expect(paths.filter((path) => series.includes(path))).toEqual(series);
  }
});

test('a start waits until the connection is known, and is repeated when it changes', async ({ app, page }) => {
  await page.clock.install();
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { configurable: true, value: undefined }));
  const paths = await listen(page);
  await app.start();
  await page.clock.runFor(2000);
  expect(paths).toEqual([]);

  await app.setNetwork('wifi');
  await expect.poll(() => paths).toContain('/c/sysconfigs/all');
  await app.setNetwork('cellular');
  await expect.poll(() => paths.filter((path) => path === '/c/sysconfigs/all')).toHaveLength(2);
});

test('what a logout interrupts at the start is loaded again', async ({ app, page, sandbox }) => {
  await app.signIn();
  const release = holdAnswers(sandbox, '/Util/UtilHandler/GetSysConfig');
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 20202 });
  await app.start();
  const state = () => page.evaluate(() => workbench.state());
  await expect.poll(async () => (await state()).authReducer.isLogin).toBe(false);
  release();
  await expect.poll(async () => (await state()).omuReducer.sysConfig).not.toBe('');
});

test('the logo stands in the page until the app takes its place', async ({ page, sandbox }) => {
  const code = gate();
  await page.route('**/entry-*.js', (route) => code.opened.then(() => route.continue()));
  await page.goto(sandbox.url, { waitUntil: 'commit' });
  await expect(page.locator('#splash svg')).toBeVisible();
  code.open();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
});

test('a page that misses one of its first files says so and loads again', async ({ page, sandbox }) => {
  await page.route('**/entry-*.js', (route) => route.abort(), { times: 1 });
  await page.goto(sandbox.url);
  await page.getByRole('button', { name: '重新加載' }).click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('the page itself brings the first tab, and nothing of other screens', async ({ page, sandbox }) => {
  const html = await (await fetch(sandbox.url)).text();
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => sandbox.url + path);
  await page.route('**/*.js', (route) => (scripts.includes(route.request().url()) ? route.continue() : route.abort()));
  await page.goto(sandbox.url);
  await expect(page.getByRole('button', { name: '創作' })).toBeVisible();

  const code = (await Promise.all(scripts.map(async (url) => (await fetch(url)).text()))).join();
  // Words from the code of some screens, and of the dates, the file system and the chats.
  const screens = ['GetFeedbackByID', '/UserHandler/CreateBank', '/UserHandler/OrlvaneWithdraw'];
  const modules = ['isDayjsObject', 'getDirectoryHandle', 'getConversationList'];
  expect([...screens, ...modules].filter((word) => code.includes(word))).toEqual([]);
});

test('only the code of tabs is fetched ahead, and of players once another tab is open', async ({ page, sandbox }) => {
  await page.goto(sandbox.url);
  const screens = () =>
    page.evaluate(() =>
      performance.getEntriesByType('resource').flatMap(({ name }) => /(\w+Screen)-\w+\.js$/.exec(name)?.[1] ?? []),
    );
  const others = ['HomeShortVideoScreen', 'HomeHallScreen', 'HomeShopScreen', 'HomeMyScreen'];
  await expect.poll(screens, { timeout: 30_000 }).toEqual(others);
  await page.getByRole('tab', { name: '放映廳' }).click();
  await expect.poll(screens).toContain('HallDetailScreen');
  expect(await screens()).not.toContain('CountryScreen');
});

test('the first tab shows while every service is silent', async ({ app, page }) => {
  await page.route(/\/(tt|api)\//, () => {});
  await app.start();
  await expect(page.getByRole('tab', { name: '首頁' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('頁面加載失敗')).toBeHidden();
});

test('a screen whose code cannot be fetched says so and loads when it can', async ({ app, page }) => {
  const code = '**/CountryScreen-*.js';
  await page.route(code, (route) => route.abort());
  await app.start();
  await app.open('CountryPage');
  await expect(page.getByText('頁面加載失敗')).toBeVisible();
  await page.unroute(code);
  // The news tab below has a button of the same name.
  await page.getByRole('button', { name: '重新加載' }).last().click();
  await expect(page.getByText('+853')).toBeVisible();
});
