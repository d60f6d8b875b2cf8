import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { cashier } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { awaitWebPage } from '../helpers/touch';

test('the browser follows its page: title, history, address, and a second load', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const home = `${sandbox.url}/home`;
  const [contestant] = sandbox.world.contestants;
  const choose = async (entry: string) => {
    await page.getByRole('button', { name: '更多' }).click();
    await page.getByRole('button', { name: entry }).click();
  };
  await app.open('webview', { source: { uri: home } });
  await expect(page.getByRole('heading', { name: 'Corissa選美', exact: true })).toBeVisible();

  const inside = page.frameLocator('iframe');
  await inside.getByText(contestant!.Name).click();
  await expect(page.getByRole('heading', { name: contestant!.Name }).first()).toBeVisible();
  await inside.getByRole('button', { name: '投她一票' }).click();
  await choose('刷新');
  await expect(inside.getByRole('button', { name: '投她一票' })).toBeVisible();
  await choose('復制鏈接');
  await expect(page.getByText('鏈接復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(`${home}?id=${contestant!.ID}`);

  await app.pressBack();
  await expect(page.getByRole('heading', { name: 'Corissa選美', exact: true })).toBeVisible();
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('a pay page tells its opener every address and the closing by its button', async ({ app, page, sandbox }) => {
  await app.signIn();
  /** Opens the page. Returns what it tells its opener. */
  const open = () =>
    page.evaluateHandle((uri) => {
      const heard: (string | undefined)[] = [];
      const callback = (address?: string) => heard.push(address);
      globalThis.workbench.push('webviewPay', { source: { uri }, callback });
      return heard;
    }, `${sandbox.url}/paypal/payment_error`);

  const heard = await open();
  const inside = page.frameLocator('iframe');
  await awaitWebPage(page);
  await inside.getByText('付款未完成').evaluate(() => location.assign('/paypal/payment_success'));
  await expect(inside.getByText('付款成功')).toBeVisible();
  await page.getByRole('button', { name: '關閉' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  const addresses = (await heard.jsonValue()).map((address) => address?.replace(sandbox.url, ''));
  expect(addresses).toStrictEqual(['/paypal/payment_error', '/paypal/payment_success', undefined]);

  const heardLater = await open();
  await expect(inside.getByText('付款未完成')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  expect(await heardLater.jsonValue()).not.toContain(undefined);
});

test('a bill opens only for a purchase that the app has begun', async ({ app, page, sandbox }) => {
  await app.signIn();
  const uri = `${sandbox.url}/paypal?clientId=a&currency=HKD&paypalId=7`;
  const refusal = page.getByText('請從訂單或購買頁面付款');
  for (const name of ['webview', 'webviewPay', 'WebViewScreen'] as const) {
    await app.open(name, { source: { uri } });
    await expect(refusal).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
    await app.pressBack();
  }
  // Opens the page through a link in another web page.
  await app.open('webview', { source: { uri: `${sandbox.url}/about` } });
  const body = page.frameLocator('iframe').locator('body');
  await body.evaluate((_, address) => location.assign(address), uri);
  await expect(refusal).toBeVisible();
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('the blind boxes know the user, are paid and shared through the app', async ({ app, page, sandbox }) => {
  const { NickName } = sandbox.world.users[0]!.info;
  await app.signIn();
  const loadedName = () => page.evaluate(() => globalThis.workbench.state().omuReducer.userInfo.NickName);
  await expect.poll(loadedName).toBe(NickName);
  await app.open('webviewXM', { source: { uri: `${sandbox.url}/blindbox/home` } });
  const inside = page.frameLocator('iframe[title="網頁"]');
  await expect(inside.getByText(`${NickName}，今天想認識誰？`)).toBeVisible();

  await awaitWebPage(page);
  // A double tap creates only one order.
  await inside.getByRole('button', { name: '微信支付打開' }).dblclick();
  await cashier(page).getByRole('button', { name: '放棄支付' }).click();
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await inside.getByRole('button', { name: '餘額打開' }).click();
  // After a cancelled payment the app asks first, as the service cannot tell whether the money was taken.
  await page.getByRole('button', { name: '繼續付款' }).click();
  await expect(inside.getByRole('heading', { name: '神秘盲盒' })).toBeHidden();
  await expect(page.getByText('請稍後...')).toBeHidden();
  expect(bodiesOf(sandbox, '/UserHandler/Payment')).toEqual([
    { Channel: 'eft_wechat_hk', BoxesId: 1, Kind: 3 },
    { Channel: 'balance', BoxesId: 1, Kind: 3 },
  ]);

  await inside.getByRole('button', { name: '分享給朋友' }).click();
  await page.getByRole('button', { name: '微信' }).click();
  await expect(page.frameLocator('iframe[title="wechat/share"]').getByText('盲盒交友')).toBeVisible();
  expect(sandbox.requests('/UserHandler/SetBoxesInfo')).toHaveLength(1);
});

test('a blind box is ordered once; if the answer is lost, the page loads again', async ({ app, page, sandbox }) => {
  const late = gate();
  await page.route('**/UserHandler/Payment', async (route) => {
    await route.fetch();
    await late.opened;
    await route.abort();
  });
  await app.signIn();
  await app.open('webviewXM', { source: { uri: `${sandbox.url}/blindbox/home` } });
  const box = page.frameLocator('iframe').getByRole('button', { name: '餘額打開' });
  await awaitWebPage(page);
  await box.click();
  await expect.poll(() => sandbox.requests('/UserHandler/Payment')).toHaveLength(1);
  await box.click();
  late.open();
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await expect.poll(() => sandbox.requests('GET /blindbox/home')).toHaveLength(2);
  expect(sandbox.requests('/UserHandler/Payment')).toHaveLength(1);
});

test('only the company’s own pages learn who the user is and start payments', async ({ app, page, sandbox }) => {
  await page.clock.install();
  const commands = [
    { command: 'onPageReady', payload: {} },
    { command: 'onPay', payload: { BoxesId: 1, channel: 'balance' } },
  ];
  const greedyPage = `<p>waiting</p><script>
    addEventListener('message', ({ data }) => { document.body.append(data); });
    addEventListener('load', () => {
      for (const command of ${JSON.stringify(commands)}) parent.postMessage(JSON.stringify(command), '*');
    });
  </script>`;
  await page.route('**/greedy', (route) => route.fulfill({ contentType: 'text/html', body: greedyPage }));
  await app.signIn();
  const inside = page.frameLocator('iframe');

  // A foreign web page can open this screen with its own address, but must not receive the user's data.
  await app.open('webviewXM', { source: { uri: 'http://foreign.example/greedy' } });
  await expect(inside.getByText('waiting')).toBeVisible();
  await app.letTimePass();
  await expect(inside.locator('body')).toHaveText('waiting');
  expect(sandbox.requests('/UserHandler/Payment')).toEqual([]);
  await page.getByRole('button', { name: '關閉' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');

  await app.open('webviewXM', { source: { uri: `${sandbox.url}/greedy` } });
  await expect(inside.getByText('"command":"postToken"')).toBeVisible();
  await expect.poll(() => sandbox.requests('/UserHandler/Payment').length).toBe(1);
});

test('a payment on a screen that the page has opened pays for no blind box', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('webviewXM', { source: { uri: `${sandbox.url}/bridge` } });
  const heardNothing = page.frameLocator('iframe').getByText('等待消息…');
  await expect(heardNothing).toBeVisible();
  await app.open('kit', { section: 'Payments' });
  await page.getByRole('button', { name: 'WeChat' }).click();
  await cashier(page).getByRole('button', { name: '確認支付' }).click();
  await expect(page.getByRole('status')).toContainText('success');
  await app.pressBack();
  // The web page would be told about a payment after three seconds.
  await app.letTimePass(4000);
  await expect(heardNothing).toBeVisible();
});

test('a page of the company opens screens and tabs, and reports an unsaved picture', async ({ app, page, sandbox }) => {
  const inside = page.frameLocator('iframe');
  const open = async () => {
    await app.open('webviewXM', { source: { uri: `${sandbox.url}/bridge` } });
    await awaitWebPage(page);
  };
  await app.signIn();
  await open();
  await page.route('**/box.png', (route) => route.abort());
  await inside.getByRole('button', { name: 'saveImage' }).click();
  await expect(page.getByText('保存失敗')).toBeVisible();
  await inside.getByRole('button', { name: 'redirectTo' }).click();
  await expect.poll(() => app.routeName()).toBe('about');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await open();
  await inside.getByRole('button', { name: 'switchTab' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeMy');
});

test('a document that cannot be loaded offers another try', async ({ app, page, sandbox }) => {
  await page.route('**/terms', (route) => route.abort());
  await app.open('WebViewScreen', { source: { uri: `${sandbox.url}/terms` }, title: '服務條款' });
  await expect(page.getByText('網頁加載出錯啦~')).toBeVisible();
  await page.unroute('**/terms');
  await page.getByRole('button', { name: '立即刷新' }).click();
  await expect(page.frameLocator('iframe').getByText('一、服務內容')).toBeVisible();
});

test('every entry of the member centre opens its screen', async ({ app, page }) => {
  await app.signIn();
  await app.open('webviewXM');
  // The first frame, as a screen opened from here may have one, too, and still be closing.
  const inside = page.frameLocator('iframe').first();
  await awaitWebPage(page);
  await inside.getByText('會員中心').click();
  const entries = inside.locator('[data-url]');
  await expect(page.getByRole('heading', { name: '會員中心' })).toBeVisible();
  await expect(entries).not.toHaveCount(0);
  for (const entry of await entries.all()) {
    const name = (await entry.getAttribute('data-url'))!.split('?')[0];
    await entry.click();
    // For screens with tabs, the route name becomes that of the selected tab.
    await expect.poll(() => app.routeName(), name).toMatch(new RegExp(`^${name}`));
    await app.pressBack();
    await expect.poll(() => app.routeName(), name).toBe('webviewXM');
  }
});
