import { SAMPLE_LOGIN } from '../../sandbox/account/people';
import { expect, test } from '../helpers/app';
import { expectNoToast } from '../helpers/toasts';
import { press } from '../helpers/touch';

test('a sign-in loads the account once', async ({ app, page, sandbox }) => {
  await app.open('Login');
  await page.getByPlaceholder('請輸入賬號').fill(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill(SAMPLE_LOGIN.password);
  await press(page, '登錄');
  await expect.poll(() => page.evaluate(() => workbench.state().userReducer.userData)).toHaveProperty('id');
  expect(sandbox.requests('/UserHandler/GetUserInfo')).toHaveLength(1);
  expect(sandbox.requests('POST /c/tt/token2token')).toHaveLength(1);
});

test('what all screens need is requested again when it did not load at first', async ({ app, page, sandbox }) => {
  await page.clock.install();
  const paths = [
    '/Util/UtilHandler/GetSysConfig',
    '/UserHandler/GetUserInfo',
    '/UserHandler/GetAttentions',
    'POST /c/tt/token2token',
    'GET /c/sysconfigs/all',
  ] as const;
  paths.forEach((path) => sandbox.answer(path, { Code: 5000, Msg: '服務繁忙' }, { status: 503 }));
  await app.start();
  await app.signIn();
  await app.letTimePass();
  const missing = () =>
    page.evaluate(() => {
      const { omuReducer, userReducer } = workbench.state();
      const { sysConfig, userInfo, attentions } = omuReducer;
      const parts = [sysConfig, userInfo.ID, attentions, userReducer.isLogin, userReducer.sysconfigs];
      return parts.filter((part) => !part).length;
    });
  expect(await missing()).toBe(paths.length);
  paths.forEach((path) => sandbox.answer(path, ({ usual }) => usual()));
  await page.clock.runFor(15_000);
  await expect.poll(missing).toBe(0);
});

test('the login to the shop is repeated when it has brought no token', async ({ app, page, sandbox }) => {
  await page.clock.install();
  // The shop answers guests with an empty record instead of refusing them.
  for (const path of ['GET /c/my/info', 'GET /c/stats/my'] as const)
    sandbox.answer(path, ({ headers, usual }) => (headers.authorization ? usual() : {}));
  sandbox.answer('POST /c/tt/token2token', {});
  await app.start();
  await app.signIn();
  await app.letTimePass();
  sandbox.answer('POST /c/tt/token2token', ({ usual }) => usual());
  await page.clock.runFor(15_000);
  await expect.poll(() => page.evaluate(() => workbench.state().userReducer.userData)).toHaveProperty('id');
});

test('a screen tells when the login to the shop fails, and a press repeats it', async ({ app, page, sandbox }) => {
  const screens = [
    ['notification', page.getByRole('button', { name: /阿梅的廚房/ })],
    ['Cloud', page.getByText(/\/100G/)],
  ] as const;
  for (const [route, content] of screens) {
    sandbox.answer('POST /c/tt/token2token', { Code: 5000, Msg: '服務繁忙' }, { status: 503 });
    await app.start();
    await app.signIn();
    await app.open(route);
    const retry = page.getByRole('button', { name: '重試' });
    await expect(retry).toBeVisible();
    await expect(content).toBeHidden();
    sandbox.answer('POST /c/tt/token2token', ({ usual }) => usual());
    await retry.click();
    await expect(content).toBeVisible();
  }
});

test('a form leaves the reason of a forced logout readable', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('FeedbackPage');
  await page.getByLabel('反饋內容').fill('字太小');
  await page.getByLabel('聯繫方式').fill('me@kestro.example');
  sandbox.answer('/UserHandler/CreateFeedback', { Code: 20202 });
  await press(page, '提交');
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expectNoToast(page, '提交失敗，請稍後再試');
});
