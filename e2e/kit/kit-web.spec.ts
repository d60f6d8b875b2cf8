import { expect, test } from '../helpers/app';
import { awaitWebPage } from '../helpers/touch';

test('a page of the company speaks with the app', async ({ app, page }) => {
  await app.open('kit', { section: 'Web' });
  const inside = page.frameLocator('iframe');
  const heard = page.getByRole('status');
  await awaitWebPage(page);
  await inside.getByRole('button', { name: 'setTitle' }).tap();
  await expect(heard).toContainText('"title":"新標題"');
  await inside.getByRole('button', { name: 'onPay', exact: true }).tap();
  await expect(heard).toHaveText('{"onPay":{"BoxesId":1,"channel":"balance"}}');

  await page.getByRole('button', { name: 'postToken' }).tap();
  await expect(inside.getByText('{"command":"postToken","payload":"{\\"ttID\\":1')).toBeVisible();

  const download = page.waitForEvent('download');
  await inside.getByRole('button', { name: 'saveImage' }).tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect((await download).suggestedFilename()).toBe('box.png');

  await inside.getByRole('button', { name: 'navigateTo' }).tap();
  await expect.poll(() => app.route()).toEqual({ name: 'ArticleDetail', params: { ID: '1001', CategoryID: '11' } });
});

test('back stays inside the page until its root, and a failed page offers a retry', async ({ app, page }) => {
  await app.open('kit', { section: 'Web' });
  const inside = page.frameLocator('iframe');
  const address = () => inside.locator('html').evaluate(() => location.search);
  await awaitWebPage(page);
  await inside.getByRole('button', { name: '下一頁' }).tap();
  expect(await address()).toContain('page=');
  await page.getByRole('button', { name: 'goBack' }).tap();
  await expect.poll(address).toBe('');
  expect(await app.routeName()).toBe('kit');

  // There is nothing to go back to behind an address that was only replaced.
  await inside.locator('html').evaluate(() => history.replaceState({}, '', '/bridge/start'));
  await page.getByRole('button', { name: 'goBack' }).tap();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await app.open('kit', { section: 'Web' });
  await awaitWebPage(page);

  await page.route('**/bridge', (route) => route.abort());
  await page.getByRole('button', { name: 'reload' }).tap();
  await expect(page.getByText('網頁加載出錯啦~')).toBeVisible();
  await page.unroute('**/bridge');
  await page.getByRole('button', { name: '立即刷新' }).tap();
  await expect(inside.getByText('頁面橋')).toBeVisible();
  await expect(page.getByText('網頁加載出錯啦~')).toBeHidden();
});

test('a foreign page inside the frame cannot command the app', async ({ app, page }) => {
  await page.clock.install();
  const message = JSON.stringify({ command: 'navigateTo', payload: { url: 'ArticleDetail?ID=1' } });
  await page.route('http://foreign.example/', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<p>foreign</p><script>parent.postMessage(${JSON.stringify(message)}, '*')</script>`,
    }),
  );
  await app.open('kit', { section: 'Web' });
  const inside = page.frameLocator('iframe');
  await inside.getByText('頁面橋').evaluate(() => location.assign('http://foreign.example/'));
  await expect(inside.getByText('foreign')).toBeVisible();
  await app.letTimePass();
  expect(await app.routeName()).toBe('kit');
});
