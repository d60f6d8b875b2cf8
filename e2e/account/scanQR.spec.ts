import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';

/** Simulates a camera that shows a QR code. */
const showToCamera = (page: Page, text: string) =>
  page.evaluate(async (code) => {
    const picture = new Image();
    picture.src = `/qr?text=${code}`;
    await picture.decode();
    const canvas = document.createElement('canvas');
    canvas.width = 640;
    canvas.height = 640;
    const draw = () => canvas.getContext('2d')!.drawImage(picture, 80, 80);
    // The camera's first frames are empty.
    setTimeout(() => setInterval(draw, 50), 300);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(20);
  }, text);

test.beforeEach(async ({ app, page }) => {
  await app.signIn();
  await page.getByRole('tab', { name: '我的' }).click();
});

test('a code before the camera lets the television sign in', async ({ app, page, sandbox }) => {
  const { info } = sandbox.world.users[0]!;
  await expect(page.getByRole('button', { name: info.NickName })).toBeVisible();
  await showToCamera(page, 'kestro_tv7f3a');
  await page.getByRole('button', { name: '掃一掃' }).click();
  await expect(page.getByText('將要登錄KestroviaTV端，請確認是否本人操作')).toBeVisible();

  const { usedTickets } = sandbox.world;
  usedTickets.set('7f3a', 0);
  await page.getByRole('button', { name: '允許登錄' }).click();
  await expect(page.getByText('二維碼已失效，請刷新後重試')).toBeVisible();
  usedTickets.clear();
  await page.getByRole('button', { name: '允許登錄' }).click();
  await expect(page.getByText('登錄成功')).toBeVisible();
  // Going back returns to the tab, so the scanner has opened only one screen although it saw the code in many frames.
  await expect.poll(() => app.routeName()).toBe('HomeMy');
  expect([...usedTickets]).toEqual([['7f3a', info.ID]]);
});

test('a picture from the album is read; without a code the scanner stays open', async ({ app, page, sandbox }) => {
  await page.clock.install();
  const qrCode = await (await fetch(`${sandbox.url}/qr?text=kestro_pc7f3a`)).arrayBuffer();
  const openAlbum = async () => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '從相冊選擇' }).click();
    return chooser;
  };
  const pick = async (name: string, buffer: Buffer) =>
    (await openAlbum()).setFiles({ name, mimeType: 'image/png', buffer });
  await page.getByRole('button', { name: '掃一掃' }).click();
  await pick('view.png', await page.screenshot());
  await expect(page.getByText('無法識別二維碼')).toBeVisible();
  await app.letTimePass();
  expect(await app.routeName()).toBe('scanQR');

  await pick('code.png', Buffer.from(qrCode));
  await expect(page.getByText('KestroviaPC端')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeMy');
  expect(sandbox.requests('/UserHandler/AuthQRcodeLogin')).toEqual([]);

  await page.getByRole('button', { name: '掃一掃' }).click();
  const album = await openAlbum();
  await app.pressBack();
  await album.setFiles({ name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(qrCode) });
  await app.letTimePass();
  expect(await app.routeName(), 'after the user has left').toBe('HomeMy');
});
