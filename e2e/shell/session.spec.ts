import { SAMPLE_LOGIN } from '../../sandbox/account/people';
import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test('a sign-in loads the account once', async ({ app, page, sandbox }) => {
  await app.open('Login');
  await page.getByPlaceholder('請輸入賬號').fill(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill(SAMPLE_LOGIN.password);
  await press(page, '登錄');
  await expect.poll(() => page.evaluate(() => globalThis.workbench.state().userReducer.userData)).toHaveProperty('id');
  expect(sandbox.requests('/UserHandler/GetUserInfo')).toHaveLength(1);
  expect(sandbox.requests('POST /c/tt/token2token')).toHaveLength(1);
});

test('an account that did not load at first is asked for again', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.start();
  const paths = ['/UserHandler/GetUserInfo', 'POST /c/tt/token2token'] as const;
  paths.forEach((path) => sandbox.answer(path, { Code: 5000, Msg: '服務繁忙' }, { status: 503 }));
  await app.signIn();
  await app.letTimePass();
  paths.forEach((path) => sandbox.answer(path, ({ usual }) => usual()));
  await page.clock.runFor(10_000);
  const isComplete = () =>
    page.evaluate(() => {
      const { omuReducer, userReducer } = workbench.state();
      return !!omuReducer.userInfo.ID && userReducer.isLogin;
    });
  await expect.poll(isComplete).toBe(true);
});

test('a form leaves the reason of a forced logout readable', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('FeedbackPage');
  await page.getByLabel('反饋內容').fill('字太小');
  await page.getByLabel('聯繫方式').fill('me@kestro.example');
  sandbox.answer('/UserHandler/CreateFeedback', { Code: 20202 });
  await press(page, '提交');
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  expect(await page.getByText('參數錯誤').count()).toBe(0);
});
