import { expect, test } from '../helpers/app';
import { awaitWebPage } from '../helpers/touch';

test('a wide window shows a phone', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto(sandbox.url);
  const phone = page.getByTitle('Kestro');
  await expect(phone.contentFrame().getByRole('tab', { name: '首頁' })).toBeVisible();
  expect(await phone.evaluate(({ clientWidth }) => clientWidth)).toBe(390);
  // The app runs only in the phone frame, not in the surrounding page.
  expect(page.frames()).toHaveLength(2);
  expect(await page.evaluate(() => 'workbench' in globalThis)).toBe(false);
});

test('the app starts on the first of five tabs; a private screen asks for a login', async ({ app, page }) => {
  for (const tab of ['首頁', '短視頻', '放映廳', 'MALL', '我的'])
    await expect(page.getByRole('tab', { name: tab })).toBeVisible();
  await expect(page.getByRole('tab', { name: '首頁' })).toHaveAttribute('aria-selected', 'true');
  await app.open('Cloud');
  await expect.poll(() => app.routeName()).toBe('Login');
});

test('a keyboard reaches the tabs ahead of the endless news, and opens them with Enter', async ({ app: _, page }) => {
  const tab = page.getByRole('tab', { name: '短視頻' });
  await expect(tab).toBeVisible();
  // The first press reaches the selected tab.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(tab).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});

test('the browser’s back button goes back in the app, then to the page before', async ({ app, page, sandbox }) => {
  const before = `${sandbox.url}/about`;
  await page.goto(before);
  await app.start();
  await app.signIn();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '用戶反饋' }).click();
  await page.getByRole('button', { name: '我的反饋' }).click();
  await expect.poll(() => app.routeName()).toBe('FeedbackList');
  for (const screen of ['FeedbackPage', 'HomeMy', 'HomeNews']) {
    await page.goBack();
    await expect.poll(() => app.routeName()).toBe(screen);
  }
  await page.goBack();
  await expect(page.getByText('再次滑動退出應用')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(before);

  // Going forward must not count as the back key.
  await page.goForward();
  await page.goForward();
  const myTab = page.getByRole('tab', { name: '我的' });
  await myTab.click();
  await expect(myTab).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(page.getByRole('tab', { name: '首頁' })).toHaveAttribute('aria-selected', 'true');
});

test('back closes a browser tab that began with the app, also after another page', async ({ page, sandbox }) => {
  const opened = page.waitForEvent('popup');
  await page.evaluate((url) => void window.open(url), sandbox.url);
  const tab = await opened;
  const mine = tab.getByRole('tab', { name: '我的' });
  await mine.click();
  await tab.goto(`${sandbox.url}/about`);
  await tab.goBack();
  // The app has started anew, on its first tab.
  await mine.click();
  await expect(mine).toHaveAttribute('aria-selected', 'true');
  await tab.goBack();
  await expect(mine).toHaveAttribute('aria-selected', 'false');
  await tab.goBack();
  await expect(tab.getByText('再次滑動退出應用')).toBeVisible();
  await tab.goBack();
  await expect.poll(() => tab.isClosed()).toBe(true);
});

test('the browser’s back button goes back in a web page first, then closes it', async ({ app, page, sandbox }) => {
  const [contestant] = sandbox.world.contestants;
  const title = (name: string) => page.getByRole('heading', { name, exact: true });
  // `page.goBack` would wait for a load, which never comes when only the web page inside the app goes back.
  const goBack = () => page.evaluate(() => history.back());
  async function visitTwoPages() {
    await app.open('webview', { source: { uri: `${sandbox.url}/home` } });
    await awaitWebPage(page);
    await page.frameLocator('iframe').getByText(contestant!.Name).click();
    // This press must not add the app's own history entry on top of the web page's.
    await title(contestant!.Name).click();
    await goBack();
    await expect(title('Corissa選美')).toBeVisible();
  }

  // Before and after the app has added its spare history entry, which it does at the press on a tab.
  await visitTwoPages();
  await app.pressBack();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeMy');
  await visitTwoPages();
  await goBack();
  await expect.poll(() => app.routeName()).toBe('HomeMy');
});

for (const { tab, path, entry } of [
  { tab: '短視頻', path: '/Item/ItemHandler/GetCategory', entry: '推薦' },
  { tab: '放映廳', path: '/Screen/ScreenHandler/GetBannerAndData', entry: '電影' },
] as const)
  test(`the tab ${tab} asks again for what the start could not load`, async ({ app, page, sandbox }) => {
    sandbox.answer(path, undefined, { drop: true });
    await app.start();
    await page.getByRole('tab', { name: tab }).click();
    const retry = page.getByRole('button', { name: '重試' });
    await expect(retry).toBeVisible();
    sandbox.answer(path, ({ usual }) => usual());
    await retry.click();
    await expect(page.getByRole('tab', { name: entry })).toBeVisible();
    await expect(retry).toBeHidden();
  });
