import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { App, expect, test } from '../helpers/app';
import { reply } from '../helpers/broadcast';
import { gate, holdAnswers } from '../helpers/gate';
import { press } from '../helpers/touch';

/** The size of an uploaded part, set by the sandbox's `cloudFileSize`. */
const PART_SIZE = 2 * 1024 ** 2;
const MIME_TYPES: Record<string, string> = { png: 'image/png', mp4: 'video/mp4', m4a: 'audio/mp4' };

async function pick(page: Page, choice: string, name: string, buffer: Buffer, button = '上傳文檔') {
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  const mimeType = MIME_TYPES[name.split('.').pop()!] ?? 'application/octet-stream';
  await (await chooser).setFiles({ name, mimeType, buffer });
}

async function upload(page: Page, choice: string, name: string, buffer: Buffer) {
  await pick(page, choice, name, buffer);
  await expect(page.getByText(name)).toBeVisible();
}

test('private and shareable files are stored intact, also across a restart', async ({ app, page, sandbox }) => {
  const files = new Map([
    ['私密.bin', randomBytes(2.25 * PART_SIZE)],
    ['分享.bin', randomBytes(PART_SIZE + 1)],
  ]);
  // Of the first file's three parts, the second is still being uploaded when the app restarts.
  const { open, opened } = gate();
  const parts = () => sandbox.requests('POST /ipfs').length;
  sandbox.answer('POST /ipfs', ({ usual }) => (parts() === 2 ? opened.then(usual) : usual()));

  await app.signIn();
  await app.open('Cloud');
  await upload(page, '私密不可分享', '私密.bin', files.get('私密.bin')!);
  await upload(page, '可分享', '分享.bin', files.get('分享.bin')!);
  await expect(page.getByText('33%')).toBeVisible();
  await expect.poll(parts).toBe(2);
  await app.start();
  open();

  await app.open('Cloud', { routeName: 'CloudTransmit' });
  await expect(page.getByText('上傳中 2')).toBeVisible();
  await expect(page.getByText('已完成 2')).toBeVisible({ timeout: 60_000 });
  // Three parts and two, of which the interrupted one was uploaded twice.
  expect(parts()).toBe(6);
  expect(sandbox.world.users[0]!.files.slice(-2)).toMatchObject([
    { Name: '私密.bin', EncodeType: 1, SaveDay: 180 },
    { Name: '分享.bin', EncodeType: 2, SaveDay: 180 },
  ]);

  await page.getByRole('button', { name: /私密\.bin/ }).click();
  for (const [name, content] of files) {
    await page.getByRole('button', { name: '編輯' }).click();
    await page.getByRole('checkbox', { name }).click();
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: '下載' }).click();
    await expect(page.getByText(`文件已保存:/downloads/${name}`)).toBeVisible();
    expect(content.equals(readFileSync(await (await download).path()))).toBe(true);
    await app.pressBack();
  }
});

test('an upload waits for the user’s record and for the page that stores files', async ({ app, page, sandbox }) => {
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 0 });
  await page.route('**/rncid2', (route) => route.abort(), { times: 1 });
  await app.signIn();
  await app.open('Cloud');
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  sandbox.answer('/UserHandler/GetUserInfo', ({ usual }) => usual());
  await page.getByRole('button', { name: '重試' }).click();
  await upload(page, '可分享', '分享.bin', randomBytes(100));
  await expect(page.getByText('已完成 1')).toBeVisible({ timeout: 60_000 });
});

test('a file that could not be stored goes up once the app comes to the front again', async ({ app, page }) => {
  await page.route('**/ipfs', (route) => route.fulfill({ status: 502 }), { times: 1 });
  await app.signIn();
  // The upload tab opens the upload sheet.
  await app.open('Cloud', { routeName: 'CloudUpload' });
  await expect(page.getByText('上傳文件')).toBeVisible();
  await app.pressBack();
  const refused = page.waitForResponse('**/ipfs');
  await upload(page, '可分享', '分享.bin', randomBytes(100));
  await refused;
  // Coming to the front has no effect until the app has noted the failure.
  await expect(async () => {
    await app.setActive(false);
    await app.setActive(true);
    await expect(page.getByText('已完成 1')).toBeVisible({ timeout: 5000 });
  }).toPass();
});

test('a file is stored once, in the folder where it was picked, by any browser tab', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, 'POST /ipfs');
  await app.signIn();
  const secondPage = await page.context().newPage();
  const second = new App(secondPage, sandbox);
  await second.start();
  await second.open('Cloud', { routeName: 'CloudTransmit' });

  await app.open('Cloud', { routeName: 'CloudFiles' });
  await page.getByRole('button', { name: /^工作文件/ }).click();
  await expect(page.getByText('租約.pdf')).toBeVisible();
  await pick(page, '可分享', '分享.bin', randomBytes(100));
  await secondPage.getByText('上傳列表').click();
  await expect(secondPage.getByText('上傳中 1')).toBeVisible();
  release();
  await expect(secondPage.getByText('已完成 1')).toBeVisible();
  const { files } = sandbox.world.users[0]!;
  const folder = files.find(({ Name }) => Name === '工作文件')!;
  const stored = files.filter(({ Name }) => Name === '分享.bin');
  expect(stored.map(({ ParentID }) => ParentID)).toEqual([folder.ID]);
});

const pickPhoto = (page: Page) => pick(page, '可分享', '照片.png', readFileSync('src/assets/app/icon.png'), '上傳圖片');

test('a photo whose preview could not be stored can be picked again', async ({ app, page }) => {
  await app.signIn();
  await app.open('Cloud');
  await page.route('**/cos/kestro_ipfs/**', (route) => route.fulfill({ status: 400 }));
  await pickPhoto(page);
  await expect(page.getByText('上傳失敗，請稍後再試')).toBeVisible();
  await page.unroute('**/cos/kestro_ipfs/**');
  await app.pressBack();
  await pickPhoto(page);
  await expect(page.getByText('已完成 1')).toBeVisible();
});

test('media are stored as chosen, and clearing the lists deletes no stored file', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('Cloud');
  // Files are uploaded one after the other; the upload of the fourth stays pending.
  const parts = () => sandbox.requests('POST /ipfs').length;
  sandbox.answer('POST /ipfs', ({ usual }) => (parts() > 3 ? new Promise(() => {}) : usual()));
  await pickPhoto(page);
  await pick(page, '保存720天', '影片.mp4', readFileSync('sandbox/public/media/wide.mp4'), '上傳視頻');
  await pick(page, '可分享', '歌.m4a', readFileSync('sandbox/public/media/melody.m4a'), '上傳音頻');
  await pick(page, '可分享', '分享.bin', randomBytes(100));
  await expect(page.getByText('已完成 3')).toBeVisible({ timeout: 60_000 });
  await expect.poll(parts).toBe(4);
  for (const list of ['上傳中', '已完成']) {
    await page.getByRole('button', { name: `清空${list}` }).click();
    await page.getByRole('button', { name: '確認' }).click();
    await expect(page.getByText(`${list} 0`)).toBeVisible();
  }

  await page.getByRole('tab', { name: '文件' }).click();
  for (const name of ['照片.png', '影片.mp4']) {
    const preview = page.getByRole('button', { name }).locator('img').filter({ visible: true });
    await expect.poll(() => preview.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(320);
  }
  expect(sandbox.world.users[0]!.files.slice(-3)).toMatchObject([
    { Name: '照片.png', FileType: 'image', EncodeType: 2, SaveDay: 180 },
    { Name: '影片.mp4', FileType: 'video', EncodeType: 1, SaveDay: 720 },
    { Name: '歌.m4a', FileType: 'audio', EncodeType: 2, SaveDay: 180 },
  ]);
});

test('a refused file says so, is uploaded later, and a logout warns of its loss', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudTransmit' });
  await expect(page.getByText('空空如也')).toBeVisible();
  const content = randomBytes(100);
  await upload(page, '可分享', '分享.bin', content);
  await expect(page.getByText('已完成 1')).toBeVisible();

  // The same file in another folder must not pass for this upload.
  await page.getByRole('tab', { name: '文件' }).click();
  await page.getByRole('button', { name: /^工作文件/ }).click();
  await expect(page.getByText('租約.pdf')).toBeVisible();
  sandbox.answer('/UserHandler/CreateNetworkDiskFiles', { Code: 1999, Msg: '空間不足' });
  await pick(page, '可分享', '分享.bin', content);
  await expect(page.getByText('上傳失敗，稍後自動重試')).toBeVisible();
  // The hidden page that stores files closes while no upload is pending.
  await expect(page.locator('iframe')).toHaveCount(0);
  await app.open('UserSetting');
  await press(page, '退出登錄');
  await reply(page, '退出登錄會刪除您的未完成的上傳', '取消');
  await app.pressBack();

  sandbox.answer('/UserHandler/CreateNetworkDiskFiles', ({ usual }) => usual());
  await app.setActive(false);
  await app.setActive(true);
  await expect(page.getByText('已完成 2')).toBeVisible();
  await expect(page.getByText('空空如也')).toHaveCount(0);
});

test('a file that a full drive refused is uploaded after a deletion or an upgrade', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const limit = user.files.length;
  user.info.Level = 1;
  sandbox.answer('/UserHandler/CreateNetworkDiskFiles', ({ usual }) =>
    user.info.Level === 2 || user.files.length < limit ? usual() : { Code: 1999, Msg: '空間不足' },
  );
  await app.signIn();
  await app.open('Cloud');
  await upload(page, '可分享', '分享.bin', randomBytes(100));
  await expect(page.getByText('上傳失敗，稍後自動重試')).toBeVisible();
  await page.getByRole('tab', { name: '文件', exact: true }).click();
  await press(page, '編輯');
  await page.getByRole('checkbox', { name: /離島日出/ }).click();
  await press(page, '刪除');
  await page.getByRole('dialog').getByRole('button', { name: '刪除' }).click();
  await press(page, '確認');
  await page.getByRole('tab', { name: '傳輸', exact: true }).click();
  await expect(page.getByText('已完成 1')).toBeVisible();

  await upload(page, '可分享', '再來.bin', randomBytes(100));
  await expect(page.getByText('上傳失敗，稍後自動重試')).toBeVisible();
  user.info.Level = 2;
  // The membership page reloads the user's profile.
  await app.open('vip');
  await expect(page.getByText(/\d{4}\.\d\d\.\d\d 到期/)).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('已完成 2')).toBeVisible();
});
