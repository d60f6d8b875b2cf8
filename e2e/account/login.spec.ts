import { SAMPLE_LOGIN } from '../../sandbox/account/people';
import { chooseHongKong } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { press, slide } from '../helpers/touch';

test('a private screen asks for the login, which outlives a restart', async ({ app, page, sandbox }) => {
  await app.open('task');
  await expect(page.getByRole('heading', { name: '登錄' })).toBeVisible();

  await press(page, '登錄');
  await expect(page.getByText('請輸入賬號')).toBeVisible();
  await page.getByPlaceholder('請輸入賬號').fill(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill('guess');
  await press(page, '登錄');
  await expect(page.getByText('賬號或密碼錯誤')).toBeVisible();
  // An answer without a token signs nobody in.
  sandbox.answer('/UserHandler/SignIn', { Code: 1000 });
  await press(page, '登錄');
  await expect(page.getByText('網絡異常，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/SignIn', ({ usual }) => usual());

  await press(page, '驗證碼登錄');
  await press(page, '密碼登錄');
  await expect(page.getByPlaceholder('請輸入賬號')).toHaveValue(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill(SAMPLE_LOGIN.password);
  await page.getByPlaceholder('請輸入密碼').press('Enter');
  await expect.poll(() => app.routeName()).toBe('HomeNews');

  await app.start();
  await app.open('task');
  await expect.poll(() => app.routeName()).toBe('task');
});

test('a verify code for a phone signs in and can be sent again after half a minute', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.open('Login');
  await press(page, '驗證碼登錄');
  await press(page, '發送驗證碼');
  await expect(page.getByText('請選擇地區')).toBeVisible();
  await chooseHongKong(page);
  await press(page, '發送驗證碼');
  await expect(page.getByText('請輸入手機號')).toBeVisible();
  await page.getByPlaceholder('請輸入手機號').fill(SAMPLE_LOGIN.account);

  sandbox.answer('/UserHandler/SendVerifyCode', { Code: 10002, Msg: '短信服務繁忙' });
  await press(page, '發送驗證碼');
  await slide(page);
  await expect(page.getByText('短信服務繁忙')).toBeVisible();
  sandbox.answer('/UserHandler/SendVerifyCode', ({ usual }) => usual());
  await press(page, '發送驗證碼');
  await slide(page);
  const counting = page.getByRole('button', { name: /^\d+秒後重新發送$/ });
  await counting.click();
  await expect(page.getByRole('slider')).toBeHidden();
  const request = { Operation: 1, Kind: 1, Region: '852', Mobile: SAMPLE_LOGIN.account };
  expect(bodiesOf(sandbox, '/UserHandler/SendVerifyCode')).toEqual([request, request]);

  await page.clock.runFor(32_000);
  await press(page, '發送驗證碼');
  await expect(page.getByRole('slider')).toBeVisible();
  await app.pressBack();

  const VerifyCode = sandbox.world.verifyCodes.get(SAMPLE_LOGIN.account)!.code;
  await page.getByPlaceholder('請輸入驗證碼').fill(VerifyCode);
  await press(page, '登錄');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  const login = { Kind: 1, Mobile: SAMPLE_LOGIN.account, VerifyCode, Operation: 1 };
  expect(bodiesOf(sandbox, '/UserHandler/SignInVerifyCode')).toEqual([login]);
});

test('a verify code for an e-mail address signs in', async ({ app, page, sandbox }) => {
  const { Email } = sandbox.world.users[1]!.info;
  sandbox.world.verifyCodes.set(Email, { code: '246810', at: sandbox.world.now() });
  await app.open('Login');
  await press(page, '驗證碼登錄');
  await page.getByRole('tab', { name: '郵箱' }).click();
  await page.getByPlaceholder('請輸入郵箱').fill(Email);
  await page.getByPlaceholder('請輸入驗證碼').fill('246810');
  await press(page, '登錄');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  const login = { Kind: 2, Email, VerifyCode: '246810', Operation: 1 };
  expect(bodiesOf(sandbox, '/UserHandler/SignInVerifyCode')).toEqual([login]);
});

test('sends no code once another tab has emptied the field', async ({ app, page, sandbox }) => {
  await app.open('forgetPassword');
  await page.getByRole('tab', { name: 'Email' }).press(' ');
  await page.getByPlaceholder('請輸入郵箱').fill('mei@kestro.example');
  // Presses the tab before the slider captcha appears.
  await app.stopClock();
  await press(page, '發送驗證碼');
  await page.getByRole('tab', { name: 'Phone' }).click();
  await page.clock.resume();
  await slide(page);
  await expect(page.getByText('請輸入手機號')).toBeVisible();
  expect(sandbox.requests('/UserHandler/SendVerifyCode')).toEqual([]);
});

test('a login is sent once, and its late answer closes no other screen', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.open('Login');
  await page.getByPlaceholder('請輸入賬號').fill(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill(SAMPLE_LOGIN.password);
  const answer = holdAnswers(sandbox, '/UserHandler/SignIn');
  await press(page, '登錄');
  await expect(page.getByText('請稍後...')).toBeVisible();
  // The loading toast hides itself after five seconds, although the request is still pending.
  await page.clock.runFor(5000);
  await press(page, '登錄');
  await expect(page.getByText('請稍後...')).toBeVisible();
  await page.clock.runFor(5000);
  expect(sandbox.requests('/UserHandler/SignIn')).toHaveLength(1);
  await press(page, '跳過');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await app.open('CountryPage');
  answer();
  await expect.poll(() => page.evaluate(() => globalThis.workbench.state().authReducer.isLogin)).toBe(true);
  await app.letTimePass();
  await expect(page.getByText('請稍後...')).toBeHidden();
  expect(await app.routeName()).toBe('CountryPage');
});

test('signs up by e-mail and is back at the comment that asked for it', async ({ app, page, sandbox }) => {
  await app.open('ArticleDetail', { ID: 1001 });
  await press(page, '寫評論...');
  await page.getByRole('textbox').fill('好看');
  await press(page, '發佈');
  for (const [name, text] of Object.entries({ 服務條款: '一、服務內容', 隱私政策: '我們收集什麼' })) {
    await page.getByRole('link', { name }).click();
    await expect(page.frameLocator('iframe').getByText(text)).toBeVisible();
    await press(page, '返回');
  }
  await press(page, '註冊');
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByPlaceholder('請輸入郵箱').fill('New.Reader@kestro.example ');
  await press(page, '發送驗證碼');
  await slide(page);
  await expect(page.getByText('秒後重新發送')).toBeVisible();

  await page.getByPlaceholder('請輸入驗證碼').fill('000000');
  await page.getByPlaceholder('登錄密碼').fill('sunrise88');
  await page.getByPlaceholder('確認密碼').fill('sunset88');
  await press(page, '註冊');
  await expect(page.getByText('密碼不一致')).toBeVisible();
  await page.getByPlaceholder('確認密碼').fill(' sunrise88 ');
  await press(page, '註冊');
  await expect(page.getByText('驗證碼錯誤')).toBeVisible();

  const { code = '' } = sandbox.world.verifyCodes.get('New.Reader@kestro.example') ?? {};
  await page.getByPlaceholder('請輸入驗證碼').fill(code);
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 1001 });
  await press(page, '註冊');
  await expect.poll(() => app.routeName()).toBe('ArticleDetail');
  await expect(page.getByRole('textbox')).toHaveValue('好看');
  // The login to the shop succeeds even if the user's record fails to load.
  await expect.poll(() => page.evaluate(() => globalThis.workbench.state().userReducer.isLogin)).toBe(true);
  const User = { VerifyCode: code, Password: 'sunrise88', Kind: 2, Email: 'New.Reader@kestro.example' };
  expect(bodiesOf(sandbox, '/UserHandler/SignUp').at(-1)).toEqual({ User });
  await app.open('task');
  await expect.poll(() => app.routeName()).toBe('task');
});

test('a visitor who wants to publish resets the password, signs in and is back', async ({ app, page, sandbox }) => {
  const email = sandbox.world.users[0]?.info.Email ?? '';
  await page.getByRole('tab', { name: '短視頻' }).click();
  await press(page, '發布');
  await press(page, '去登錄');
  await press(page, '忘記密碼?');
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByPlaceholder('請輸入郵箱').fill(email);
  await press(page, '發送驗證碼');
  await slide(page);
  await expect(page.getByText('秒後重新發送')).toBeVisible();
  await page.getByPlaceholder('請輸入驗證碼').fill('000000');
  await page.getByPlaceholder('請輸入新密碼').fill('moonlight9');
  await page.getByPlaceholder('請確認新密碼').fill('moonlight9');
  await press(page, '確認');
  await expect(page.getByText('驗證碼錯誤')).toBeVisible();
  await page.getByPlaceholder('請輸入驗證碼').fill(sandbox.world.verifyCodes.get(email)?.code ?? '');
  await press(page, '確認');
  await expect(page.getByText('修改成功')).toBeVisible();

  await page.getByRole('tab', { name: '郵箱' }).click();
  await page.getByPlaceholder('請輸入郵箱').fill(email);
  await page.getByPlaceholder('請輸入密碼').fill('moonlight9');
  await press(page, '登錄');
  await expect.poll(() => app.routeName()).toBe('HomeShortVideo');
});

test('an account is made, changed and closed although the answers were lost', async ({ app, page, sandbox }) => {
  const phone = '66881234';
  const isSignedIn = () => page.evaluate(() => globalThis.workbench.state().authReducer.isLogin);
  // The service does what it is asked, but its answers are lost.
  for (const path of ['/UserHandler/SignUp', '/UserHandler/UpdateUserInfo'] as const)
    sandbox.answer(path, ({ usual }) => usual().then(() => ''), { status: 502 });
  sandbox.world.verifyCodes.set(phone, { code: '246810', at: sandbox.world.now() });

  await app.open('authSign');
  await press(page, '選擇地區');
  await page.getByRole('button', { name: '澳門（中國）' }).click();
  await page.getByPlaceholder('請輸入手機號').fill(phone);
  await page.getByPlaceholder('請輸入驗證碼').fill('246810');
  await page.getByPlaceholder('登錄密碼').fill('sunrise88');
  await page.getByPlaceholder('確認密碼').fill('sunrise88');
  await press(page, '註冊');
  await expect.poll(isSignedIn).toBe(true);
  const User = { VerifyCode: '246810', Password: 'sunrise88', MobileRegion: '853', Kind: 1, Mobile: phone };
  expect(bodiesOf(sandbox, '/UserHandler/SignUp')).toEqual([{ User }]);

  await app.open('UserSetting');
  await page.getByRole('button', { name: /^性別/ }).click();
  await press(page, '女');
  await expect(page.getByRole('alert')).toHaveText('修改成功');

  await page.getByRole('button', { name: /^註銷賬號/ }).click();
  await press(page, '確認');
  await expect.poll(isSignedIn).toBe(false);
  expect(sandbox.world.users.at(-1)).toMatchObject({ isClosed: true });
});

test('a cancelled sign-in with Google sends nothing, the next one signs in', async ({ app, page, sandbox }) => {
  await app.open('Login');
  await press(page, 'Google');
  await expect(page.getByRole('button', { name: 'Apple' })).toBeHidden();
  await page.frameLocator('iframe').getByRole('button', { name: '取消' }).click();
  await expect(page.getByText('請稍後...')).toBeHidden();
  expect(sandbox.requests('/UserHandler/AuthSignIn')).toEqual([]);

  await press(page, 'Google');
  await page.frameLocator('iframe').getByRole('button', { name: '只有編號的帳戶' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  const record = { AuthType: 1, UserName: '', Email: null, ClientId: 'google-118002', HeadUrl: null };
  expect(bodiesOf(sandbox, '/UserHandler/AuthSignIn')).toEqual([{ ...record, IdentityToken: expect.any(String) }]);
});

test.describe('on an iPhone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) AppleWebKit/605.1.15' });

  test('signs in with an Apple account that hides its e-mail address', async ({ app, page, sandbox }) => {
    await app.open('Login');
    await press(page, 'Apple');
    await page.frameLocator('iframe').getByRole('button', { name: '隱藏電郵並繼續' }).click();
    await expect.poll(() => app.routeName()).toBe('HomeNews');
    const record = { AuthType: 4, UserName: '', ClientId: '000912.7c1d5be1b0a84c1f9e.0731', HeadUrl: '' };
    expect(bodiesOf(sandbox, '/UserHandler/AuthSignIn')).toEqual([{ ...record, IdentityToken: expect.any(String) }]);
  });
});

test('finds calling codes by letter and by name', async ({ app, page }) => {
  await app.open('CountryPage');
  const area = (name: string) => page.getByRole('button', { name });
  await expect(area('澳門（中國） +853')).toBeInViewport();

  await press(page, '搜索');
  await expect(page.getByText('請輸入關鍵字或區號')).toBeVisible();
  await page.getByPlaceholder('請輸入關鍵字或區號').fill('中國');
  await press(page, '搜索');
  await expect(page.getByRole('button', { name: '+' })).toHaveText([/澳門/, /臺灣/, /香港/, /中國/]);
  await page.getByPlaceholder('請輸入關鍵字或區號').fill('火星');
  await press(page, '搜索');
  await expect(page.getByText('空空如也')).toBeVisible();
  await page.getByPlaceholder('請輸入關鍵字或區號').fill('');
  await expect(area('澳門（中國） +853')).toBeVisible();

  const bar = (await page.getByLabel('字母索引').boundingBox())!;
  const heightOf = (letter: string) => bar.y + (bar.height * ('ABCDEFGHIJKLMNOPQRSTUVWXYZ'.indexOf(letter) + 0.5)) / 26;
  await page.mouse.move(bar.x + 10, heightOf('Y'));
  await page.mouse.down();
  await expect(area('印度 +91')).toBeInViewport();
  await page.mouse.move(bar.x + 10, heightOf('X'), { steps: 4 });
  await expect(area('香港（中國） +852')).toBeInViewport();
  await page.mouse.up();
});
