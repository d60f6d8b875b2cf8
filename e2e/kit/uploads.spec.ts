import type { Page } from '@playwright/test';
import { HOUR } from '../../sandbox/durations';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { expectNoToast } from '../helpers/toasts';

const ICON = 'src/assets/app/icon.png';
const SPLASH = 'src/assets/app/splash.png';
const PICTURES = [ICON, SPLASH, 'sandbox/public/cdn/kestro-logo/box.png'];

async function add(page: Page, title: string, tile: string, pictures: string[]) {
  await page.getByRole('region', { name: title }).getByRole('button', { name: tile }).click();
  const dialog = page.waitForEvent('filechooser');
  await page.getByText('相冊').click();
  await (await dialog).setFiles(pictures);
}

const COVER = 'ImageUpload, one picture';
const addCover = (page: Page, picture: string) => add(page, COVER, '封面', [picture]);
const coverOf = (page: Page) => page.getByRole('region', { name: COVER }).locator('img');

test.beforeEach(async ({ app }) => {
  await app.signIn();
  await app.open('kit', { section: 'Uploads' });
});

test('picked photos are stored, shown and removed; those without room are left out', async ({ page, sandbox }) => {
  const list = 'ImageUpload, up to 4';
  const region = page.getByRole('region', { name: list });
  await add(page, list, '添加圖片', PICTURES);
  await expect(region.getByRole('status')).toHaveText('3 張');
  expect(sandbox.requests('/UserHandler/GetTcToken')).toHaveLength(1);
  const excess = page.getByText('圖片數量超出限制，已自動剔除多余部分');
  await add(page, list, '添加圖片', PICTURES);
  await expect(excess).toBeVisible();
  await expect(region.getByRole('status')).toHaveText('4 張');
  await expect(excess).toBeHidden();
  await add(page, list, '添加圖片', PICTURES);
  await expect(excess).toBeVisible();

  const stored = [...sandbox.world.objects.keys()].filter((key) => key.startsWith('images/'));
  expect(stored).toHaveLength(4);
  const shown = () =>
    region.locator('img').evaluateAll((pictures) => pictures.map((picture) => picture.getAttribute('src')));
  // Uploads run in parallel, so their order varies.
  const before = await shown();
  expect(new Set(before)).toEqual(new Set(stored.map((key) => `${sandbox.url}/cos/${key}`)));
  await region.getByRole('button', { name: '刪除圖片 2' }).click();
  await expect(region.getByRole('status')).toHaveText('3 張');
  expect(await shown()).toEqual(before.toSpliced(1, 1));
});

test('a logo is cut to the asked proportions, and its clear background turns white', async ({ page, sandbox }) => {
  await add(page, 'ImageUpload, cropped', '頭像', ['src/assets/app/icon-foreground.png']);
  await page.getByRole('button', { name: '選擇' }).click();
  const picture = page.getByRole('region', { name: 'ImageUpload, cropped' }).locator('img');
  await expect(picture).toHaveAttribute('src', /\/cos\/images\/[\w-]+\.jpg$/);
  const { width, height, corner } = await picture.evaluate(async (element: HTMLImageElement) => {
    await element.decode();
    const copy = document.createElement('canvas').getContext('2d')!;
    copy.drawImage(element, 0, 0);
    const corner = [...copy.getImageData(0, 0, 1, 1).data];
    return { width: element.naturalWidth, height: element.naturalHeight, corner };
  });
  expect(width / height).toBeCloseTo(4 / 3, 1);
  expect(corner).toEqual([255, 255, 255, 255]);
  expect(sandbox.requests('PUT /cos/*')).toHaveLength(1);
});

test('a refused upload is told without its code and keeps the picture that was there', async ({ page, sandbox }) => {
  await addCover(page, ICON);
  const address = await coverOf(page).getAttribute('src');
  sandbox.answer('PUT /cos/*', '<Error><Code>EntityTooLarge</Code><Message>large</Message></Error>', { status: 400 });
  await addCover(page, SPLASH);
  await expect(page.getByText('上傳失敗，請稍後再試')).toBeVisible();
  await expectNoToast(page, /errorCode/);
  await expect(coverOf(page)).toHaveAttribute('src', String(address));
});

test('an upload without an answer can be cancelled, and the next one works', async ({ page, sandbox }) => {
  const release = holdAnswers(sandbox, 'PUT /cos/*');
  await addCover(page, ICON);
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.getByLabel('請稍後...')).toHaveCount(0);
  await expectNoToast(page, '上傳失敗，請稍後再試');
  release();
  await addCover(page, SPLASH);
  await expect(coverOf(page)).toBeVisible();
});

/** Puts the phone's clock forward by an hour, which is longer than credentials last. */
const advanceClock = (page: Page) => page.clock.setSystemTime(Date.now() + HOUR);

test('on a phone whose clock is fast, a refused upload is told, too', async ({ page, sandbox }) => {
  // By this clock the credentials have expired, which the app then gives as the reason.
  await advanceClock(page);
  sandbox.answer('PUT /cos/*', '', { status: 400 });
  await addCover(page, ICON);
  await expect(page.getByText('上傳憑證已經失效，請手動刷新後重新上傳')).toBeVisible();
});

test('when old credentials cannot be renewed, the user may try again', async ({ page, sandbox }) => {
  await addCover(page, ICON);
  await expect(coverOf(page)).toBeVisible();
  const address = await coverOf(page).getAttribute('src');

  sandbox.advance(HOUR);
  await advanceClock(page);
  sandbox.answer('/UserHandler/GetTcToken', '<html>Bad gateway</html>');
  await addCover(page, SPLASH);
  await expect(page.getByText('上傳憑證已經失效，請手動刷新後重新上傳')).toBeVisible();
  await expectNoToast(page, '上傳失敗');
  sandbox.answer('/UserHandler/GetTcToken', ({ usual }) => usual());
  await page.getByRole('button', { name: '刷新' }).click();
  await addCover(page, SPLASH);
  await expect(coverOf(page)).not.toHaveAttribute('src', String(address));
});

test('cloud files open, also enciphered ones, and are downloaded once', async ({ page, sandbox }) => {
  // The sandbox stores this picture enciphered.
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '打開 盲盒.png' }).click();
  const width = (await opened).locator('img').evaluate((picture: HTMLImageElement) => picture.naturalWidth);
  expect(await width).toBeGreaterThan(100);

  const parts = sandbox.requests('GET /cos/*').length;
  for (const message of ['文件已保存:/downloads/使用說明.txt', '文件已存在:/downloads/使用說明.txt']) {
    await page.getByRole('button', { name: '下載 使用說明.txt' }).click();
    await expect(page.getByText(message)).toBeVisible();
  }
  expect(sandbox.requests('GET /cos/*')).toHaveLength(parts + 1);
});

test('a small picture comes with a photo and with a video', async ({ page }) => {
  const region = page.getByRole('region', { name: 'chooseMedia' });
  const picked = [
    ['photo', SPLASH, '320 × 320'],
    ['video', 'sandbox/public/media/film.mp4', '320 × 180'],
  ] as const;
  for (const [kind, file, size] of picked) {
    const dialog = page.waitForEvent('filechooser');
    await region.getByRole('button', { name: kind }).click();
    await (await dialog).setFiles(file);
    const shown = () =>
      region
        .locator('img')
        .evaluate(({ naturalWidth, naturalHeight }: HTMLImageElement) => `${naturalWidth} × ${naturalHeight}`);
    await expect.poll(shown).toBe(size);
  }
});
