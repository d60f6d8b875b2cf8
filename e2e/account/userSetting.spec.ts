import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { reply } from '../helpers/broadcast';
import { gate } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const row = (page: Page, label: string) => page.getByRole('button', { name: new RegExp(`^${label}`) });
const stateOf = (page: Page) => page.evaluate(() => globalThis.workbench.state());

test.beforeEach(async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('UserSetting');
  await expect(row(page, '昵稱')).toContainText(sandbox.world.users[0]!.info.NickName);
});

const texts = [
  { label: '昵稱', field: 'NickName', refused: { '  ': '請輸入昵稱' }, typed: ' 阿明 ', saved: '阿明' },
  { label: '介紹', field: 'Detail', refused: { '': '請輸入介紹' }, typed: '愛看電影', saved: '愛看電影' },
  {
    label: '手機',
    field: 'Mobile',
    refused: { '': '請輸入手機號', '0123456': '手機號格式不正確' },
    typed: '138 0013 8000',
    saved: '13800138000',
  },
  {
    label: '郵箱',
    field: 'Email',
    refused: { '': '請輸入郵箱', 'a@bcd': '郵箱格式不正確' },
    typed: 'First.Last@Mail.com.hk\n',
    saved: 'first.last@mail.com.hk',
  },
];

for (const { label, field, refused, typed, saved } of texts) {
  test(`${field} is saved once it is right`, async ({ page, sandbox }) => {
    await row(page, label).click();
    const box = page.getByRole('textbox');
    await expect(box).toBeFocused();
    for (const [text, message] of Object.entries(refused)) {
      await box.fill(text);
      await press(page, '確定');
      await expect(page.getByRole('alert')).toHaveText(message);
    }
    await box.fill(typed);
    await press(page, '確定');
    await expect(page.getByRole('alert')).toHaveText('修改成功');
    await expect(row(page, label)).toContainText(saved);
    const sent = bodiesOf(sandbox, '/UserHandler/UpdateUserInfo');
    expect(sent).toEqual([{ UserID: 0, NewUserInfo: { [field]: saved } }]);
  });
}

test('a nickname stays in its box until it is saved, and then shows on posters', async ({ app, page, sandbox }) => {
  const box = page.getByRole('textbox');
  const refusal = gate();
  sandbox.answer('/UserHandler/UpdateUserInfo', () => refusal.opened.then(() => ({ Code: 1210, Msg: '昵稱已被使用' })));
  await row(page, '昵稱').click();
  await box.fill('阿明');
  await press(page, '確定');
  await expect(page.getByRole('progressbar')).toBeVisible();
  refusal.open();
  await expect(page.getByRole('alert')).toHaveText('昵稱已被使用');
  await expect(box).toHaveValue('阿明');

  sandbox.answer('/UserHandler/UpdateUserInfo', ({ usual }) => usual());
  // The new name is shown even if the profile cannot be loaded again.
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 500 }, { status: 500 });
  await press(page, '確定');
  await expect(box).toBeHidden();
  await expect(row(page, '昵稱')).toContainText('阿明');
  await app.open('productDetailShare', { itemId: '501' });
  await expect(page.getByRole('figure', { name: '海報' })).toContainText('阿明');
});

test('a closed text box keeps what was typed; an unchanged contact is not sent', async ({ page, sandbox }) => {
  const { NickName, Mobile, Email } = sandbox.world.users[0]!.info;
  const box = page.getByRole('textbox');
  await row(page, '昵稱').click();
  await expect(box).toBeFocused();
  await page.keyboard.type('半句');
  for (const [label, contact] of Object.entries({ 手機: Mobile, 郵箱: Email })) {
    await row(page, label).click();
    await expect(box).toHaveValue(contact);
    await press(page, '確定');
    await expect(box).toBeHidden();
  }
  await row(page, '昵稱').click();
  await expect(box).toHaveValue(`${NickName}半句`);
  await press(page, '取消');
  await expect(box).toBeHidden();
  expect(sandbox.requests('/UserHandler/UpdateUserInfo')).toEqual([]);
});

test('gender and birthday are chosen; a refusal is told in the service’s words', async ({ page, sandbox }) => {
  const { info } = sandbox.world.users[0]!;
  await row(page, '性別').click();
  await press(page, '男');
  await expect.poll(() => info.Sex).toBe(1);
  await expect(row(page, '性別')).toContainText('男');

  const yearOfBirth = () => new Date(info.BornTime * 1000).getFullYear();
  const year = yearOfBirth() - 1;
  const option = page.getByRole('option', { name: `${year}年` });
  await row(page, '生日').click();
  await option.click();
  await expect(option).toHaveAttribute('aria-selected', 'true');
  await press(page, '確定');
  await expect.poll(yearOfBirth).toBe(year);

  sandbox.answer('/UserHandler/UpdateUserInfo', { Code: 1210, Msg: '生日不能修改' });
  await row(page, '生日').click();
  await press(page, '確定');
  await expect(page.getByRole('alert')).toHaveText('生日不能修改');
  const sent = bodiesOf(sandbox, '/UserHandler/UpdateUserInfo');
  expect(sent.at(-1)).toEqual({ UserID: 0, NewUserInfo: { BornTime: info.BornTime } });
});

test('a photo is cropped and uploaded; the old one stays until it has loaded', async ({ page, sandbox }) => {
  const { info } = sandbox.world.users[0]!;
  const portrait = row(page, '頭像').locator('img');
  // Waits until the screen has come in.
  await portrait.scrollIntoViewIfNeeded();
  const { x, y } = (await portrait.boundingBox())!;
  const look = () => page.screenshot({ clip: { x: x + 10, y: y + 10, width: 20, height: 20 } });
  async function choosePhoto() {
    const before = info.Portrait;
    await row(page, '頭像').click();
    const chooser = page.waitForEvent('filechooser');
    await press(page, '相冊');
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() });
    await press(page, '選擇');
    await expect.poll(() => info.Portrait).not.toBe(before);
    await expect(page.getByRole('alert')).toHaveText('修改成功');
    await expect(portrait).toHaveAttribute('src', info.Portrait);
  }
  await expect.poll(() => portrait.evaluate((image: HTMLImageElement) => image.complete)).toBe(true);
  const old = await look();
  const failure = gate();
  await page.route('**/cos/**.jpg', async (route) => {
    if (route.request().method() !== 'GET') return route.fallback();
    await failure.opened;
    await route.abort();
  });
  await choosePhoto();
  await expect.poll(look).toEqual(old);
  failure.open();
  await expect(portrait).toBeHidden();

  await page.unroute('**/cos/**.jpg');
  await choosePhoto();
  await expect(portrait).toBeVisible();
  expect(await look()).not.toEqual(old);
  const photo = sandbox.world.objects.get(info.Portrait.replace(`${sandbox.url}/cos/`, ''));
  expect(photo?.type).toBe('image/jpeg');
});

test('the version check opens the download page of a newer release', async ({ app, page, sandbox }) => {
  await row(page, '檢查更新').click();
  await expect(page.getByRole('alert')).toHaveText('已經是最新版本');

  sandbox.world.appVersions[0]!.AndroidCurrentVersion = '99.0.0';
  await app.start();
  await press(page, '下次再說');
  await app.open('UserSetting');
  const download = page.context().waitForEvent('page');
  await row(page, '檢查更新').click();
  await expect(await download).toHaveURL(`${sandbox.url}/download`);
});

test('signing out deletes drafts after a warning, but keeps the record of payments', async ({ app, page, sandbox }) => {
  const [user, friend] = sandbox.world.users;
  const draft = { createTime: 1, category: 1, Content: '', Resources: ['file:///documents/drafts/photo.jpg'] };
  const own = `DRAFT_${user!.info.ID}`;
  const foreign = `DRAFT_${friend!.info.ID}`;
  const payments = `DEEDS_${user!.info.ID}`;
  const stored = { [own]: JSON.stringify([draft]), [foreign]: '[]', [payments]: '{}' };
  await page.evaluate((entries) => Object.assign(localStorage, entries), stored);
  const drafts = await page.evaluateHandle(async () => {
    const root = await navigator.storage.getDirectory();
    const documents = await root.getDirectoryHandle('documents', { create: true });
    return documents.getDirectoryHandle('drafts', { create: true });
  });
  await drafts.evaluate((folder) => folder.getFileHandle('photo.jpg', { create: true }));

  await press(page, '退出登錄');
  await reply(page, '退出登錄會刪除您的草稿', '取消');
  await page.evaluate((key) => localStorage.setItem(key, '[{}]'), `UNSENT_MESSAGES_${user!.info.ID}`);
  await press(page, '退出登錄');
  await reply(page, '退出登錄會刪除您的草稿、未發送的消息', '退出登錄');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  const storage = () => page.evaluate(() => ({ ...localStorage }));
  await expect.poll(storage).not.toHaveProperty(own);
  expect(await storage()).toHaveProperty(foreign);
  // Whoever signs in again must not pay twice.
  expect(await storage()).toHaveProperty(payments);
  expect(JSON.stringify(await storage())).not.toContain(user!.session);
  await expect(drafts.evaluate((folder) => folder.getFileHandle('photo.jpg'))).rejects.toThrow('could not be found');
});

test('signing out leaves nothing of the user in the app for the next one', async ({ app, page, sandbox }) => {
  const [user, next] = sandbox.world.users;
  await expect.poll(async () => (await stateOf(page)).authReducer.chatUserData).toHaveProperty('ChatUserID');
  sandbox.sendChat(next!, user!, '只給你看');
  await expect.poll(async () => Object.keys((await stateOf(page)).messageReducer.c2cMessageList)).toHaveLength(1);
  await press(page, '返回');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('播放記錄')).toBeVisible();
  await press(page, '設置');

  await press(page, '退出登錄');
  await expect.poll(() => app.routeName()).toBe('HomeMy');
  const { authReducer, omuReducer, userReducer, walletReducer, messageReducer } = await stateOf(page);
  expect(authReducer).toMatchObject({ tokenObj: '', isLogin: false, chatUserData: {} });
  expect(omuReducer.userInfo).toEqual({});
  expect(userReducer).toMatchObject({ isLogin: false, userData: '' });
  expect(walletReducer).toMatchObject({ userBanks: [], userWalletAddress: [] });
  expect(messageReducer).toMatchObject({ c2cMessageList: {}, userMessageCount: 0 });
  expect([...sandbox.world.connections].map(({ owner }) => owner)).not.toContain(user!.info.ChatUserID);

  // The next user's history does not load, so a visible one would be that of the former user.
  sandbox.answer('/Screen/ScreenHandler/GetVideoHistory', { Code: 1001 });
  await app.signIn(next);
  await expect(page.getByRole('button', { name: next!.info.NickName })).toBeVisible();
  await expect(page.getByText('播放記錄')).toBeHidden();
});

test('signing out needs no connection', async ({ app, page }) => {
  await expect.poll(async () => (await stateOf(page)).authReducer.chatUserData).toHaveProperty('ChatUserID');
  await page.context().setOffline(true);
  await press(page, '退出登錄');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  expect((await stateOf(page)).authReducer.isLogin).toBe(false);
});

test('an account is closed only when the service agrees', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  sandbox.answer('/UserHandler/UpdateUserInfo', { Code: 1001, Msg: '賬戶尚有余額' });
  await row(page, '註銷賬號').click();
  await press(page, '確認');
  await expect(page.getByRole('alert')).toHaveText('賬戶尚有余額');
  expect((await stateOf(page)).authReducer.isLogin).toBe(true);

  sandbox.answer('/UserHandler/UpdateUserInfo', ({ usual }) => usual());
  // Signing out would keep the record of payments.
  const payments = `DEEDS_${user.info.ID}`;
  await page.evaluate((key) => localStorage.setItem(key, '{}'), payments);
  await row(page, '註銷賬號').click();
  await press(page, '確認');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await expect.poll(() => page.evaluate((key) => localStorage.getItem(key), payments)).toBeNull();
  expect((await stateOf(page)).authReducer.isLogin).toBe(false);
  expect(user.isClosed).toBe(true);
  expect(sandbox.requests('/UserHandler/UpdateUserInfo').at(-1)?.body).toEqual({ NewUserInfo: { Status: 2 } });
});
