import type { Page } from '@playwright/test';
import { addUser } from '../../sandbox/account/users';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { LIVES } from '../helpers/liveRoom';
import { scrollTo } from '../helpers/news';

test.beforeEach(({ app }) => app.signIn());

async function savePoster(page: Page) {
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: '保存到相冊' }).click();
  return (await download).path();
}

/** Scans a picture with the scanner of the "我的" tab. */
async function scan(app: App, page: Page, picture: string) {
  await page.evaluate(() => globalThis.workbench.push('home'));
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '掃一掃' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '從相冊選擇' }).click();
  await (await chooser).setFiles(picture);
  await expect.poll(() => app.routeName()).not.toBe('scanQR');
}

test('the saved invite poster binds whoever scans it', async ({ app, page, sandbox }) => {
  const [inviter, guest] = sandbox.world.users;
  guest!.info.RecommendInviteCode = '';
  await app.open('MyQRCode');
  const poster = await savePoster(page);
  await expect(page.getByText('保存到相冊成功')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: '關閉' }).first().click();

  await app.signIn(guest);
  await scan(app, page, poster);
  await expect(page.getByText('綁定推薦碼成功')).toBeVisible();
  expect(guest!.info.RecommendInviteCode).toBe(inviter!.info.InviteCode);
});

test('the scanner reads the code of a live poster, which is no invitation', async ({ app, page }) => {
  await app.open('liveShare', { id: LIVES.shop });
  await expect(page.getByRole('figure', { name: '海報' })).toBeVisible();
  // The poster's QR code contains the app's download page, which the scanner rejects.
  await scan(app, page, await savePoster(page));
  await expect(page.getByText('二維碼異常')).toBeVisible();
});

test('the link and the bare code are copied', async ({ app, context, page, sandbox }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { InviteCode } = sandbox.world.users[0]!.info;
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await app.open('MyQRCode');
  await page.getByRole('button', { name: InviteCode }).click();
  await expect.poll(copied).toBe(InviteCode);
  await page.getByRole('button', { name: '復制二維碼' }).click();
  await expect.poll(copied).toBe(`${sandbox.url}/invite?invitecode=${InviteCode}`);
});

test('without an invite code everything leads to the partner levels', async ({ app, page, sandbox }) => {
  const newcomer = addUser(sandbox.world, { NickName: '新來的' });
  await app.signIn(newcomer);
  const dialog = page.getByRole('dialog', { name: '溫馨提示' });
  const upgrade = async () => {
    await dialog.getByRole('button', { name: '立即去升級' }).click();
    await expect.poll(() => app.routeName()).toBe('userUpgrade');
    await app.pressBack();
  };

  await app.open('MyQRCode');
  for (const name of ['獲取推薦碼', '推薦碼： 獲取推薦碼', '復制二維碼', '保存到相冊']) {
    await page.getByRole('button', { name, exact: true }).click();
    await expect(dialog.getByText('升級成為合夥人獲得邀請碼')).toBeVisible();
    await upgrade();
  }

  await app.open('team');
  await expect(page.getByText('當前等級：普通用戶')).toBeVisible();
  await page.getByRole('button', { name: '推薦二維碼' }).click();
  await expect(dialog.getByText('升級成為弘法者獲得邀請碼')).toBeVisible();
  await upgrade();
});

test('the team lists whom the user has invited, and reloads at each return', async ({ app, page, sandbox }) => {
  const [user] = sandbox.world.users;
  const known = sandbox.world.users.filter(({ info }) => info.RecommendInviteCode === user!.info.InviteCode).length;
  for (let index = known; index < 45; index += 1) {
    addUser(sandbox.world, { NickName: `團員${index + 1}`, RecommendInviteCode: user!.info.InviteCode });
  }
  const requestedPages = () =>
    sandbox.requests('/UserHandler/GetBeeFans').map(({ body }) => (body as { Offset: number }).Offset);

  await app.open('team');
  await expect(page.getByText('推薦人數：45')).toBeVisible();
  await scrollTo(page, page.getByText('沒有更多了'));
  await expect(page.getByText('團員45')).toBeVisible();
  expect(requestedPages()).toEqual([1, 2, 3]);

  await app.open('about');
  addUser(sandbox.world, { NickName: '團員46', RecommendInviteCode: user!.info.InviteCode });
  // The list does not wait for the statistics.
  const release = holdAnswers(sandbox, '/UserHandler/GetBeeStat');
  await app.pressBack();
  // Further requests may follow: the list is short again, and loads more when its end is visible.
  await expect.poll(() => requestedPages()[3]).toBe(1);
  release();
  await expect(page.getByText('推薦人數：46')).toBeAttached();
});
