import { expect, test } from '../helpers/app';
import { expectToast } from '../helpers/toasts';
import { press } from '../helpers/touch';

const RESET_PASSWORD = '/UserHandler/SignInVerifyCode';

test('a failed press shows the service’s reason, or else a text of the app', async ({ app, page, sandbox }) => {
  await app.signIn();
  await page.clock.install();
  await app.open('forgetPassword');
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByPlaceholder('請輸入郵箱').fill('mei@kestro.example');
  await page.getByPlaceholder('請輸入驗證碼').fill('1234');
  await page.getByPlaceholder('請輸入新密碼').fill('kestro123');
  await page.getByPlaceholder('請確認新密碼').fill('kestro123');

  for (const [answer, told] of [
    [{ Code: 10003, Msg: { detail: '驗證碼已過期' }, message: 'expired' }, '驗證碼已過期'],
    [{ Code: 10003, Msg: '驗證碼已用過', message: 'used' }, '驗證碼已用過'],
    [{ Code: 10003, Msg: {}, message: '驗證碼太舊' }, '驗證碼太舊'],
    [{ Code: 10003 }, '驗證碼錯誤'],
  ] as const) {
    sandbox.answer(RESET_PASSWORD, answer);
    await press(page, '確認');
    await expect(page.getByText(told)).toBeVisible();
  }

  for (const [answer, transport] of [
    [{ Code: 4321 }],
    [undefined, { drop: true }],
    [undefined, { cut: true }],
  ] as const) {
    sandbox.answer(RESET_PASSWORD, answer, transport);
    await press(page, '確認');
    await expectToast(page, '修改失敗，請稍後再試');
  }

  sandbox.answer(RESET_PASSWORD, { Code: 500, Msg: 'panic' }, { status: 500 });
  await press(page, '確認');
  await expect(page.getByText('服務器異常錯誤')).toBeVisible();
  await press(page, '關閉提示');

  sandbox.answer(RESET_PASSWORD, { Code: 20202 });
  await press(page, '確認');
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  expect(await page.evaluate(() => workbench.state().authReducer.isLogin)).toBe(false);
});

test('a page and a list show the service’s reason when they cannot load', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('productDetailSelf', { id: '999999' });
  await expect(page.getByText('商品已下架')).toBeVisible();
  await app.pressBack();
  await app.open('selfProductOrderDetail', { id: 999_999 });
  await expect(page.getByText('訂單不存在')).toBeVisible();
  await app.pressBack();

  sandbox.answer('/UserHandler/GetFeedbacks', { Code: 1001, Msg: '維護中' });
  await app.open('FeedbackList');
  await expect(page.getByText('維護中')).toBeVisible();
  await expect(page.getByRole('button', { name: '重試' })).toBeVisible();
});
