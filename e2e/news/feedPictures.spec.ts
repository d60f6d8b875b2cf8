import sharp from 'sharp';
import { expect, test } from '../helpers/app';

test.use({ hasNews: true });

test('the pictures of a row below the window are painted when the user scrolls to it', async ({ app, page }) => {
  await app.signIn();
  const cover = page.locator('img[src*="/media/micro"]').first();
  await expect(cover).toHaveJSProperty('naturalWidth', 720);
  // After these steps, Chrome sometimes leaves out pictures with `decoding="async"`.
  await page.getByRole('tab', { name: 'MALL' }).click();
  await expect(page.getByText('點擊搜索商品')).toBeVisible();
  await page.getByRole('tab', { name: '首頁' }).click();

  const top = async () => (await cover.boundingBox())!.y;
  await page.mouse.move(200, 600);
  const FAR_BELOW = 1700;
  const IN_WINDOW = 670;
  for (const stop of [FAR_BELOW, IN_WINDOW]) {
    await page.mouse.wheel(0, (await top()) - stop);
    await expect.poll(top).toBeLessThan(stop + 2);
  }

  // Without its picture, this part of the card has a single colour. The screenshot is cropped later, because `clip`
  // would repaint the page.
  await expect(async () => {
    const part = sharp(await page.screenshot()).extract({ left: 30, top: IN_WINDOW + 10, width: 100, height: 80 });
    const { entropy } = await sharp(await part.toBuffer()).stats();
    expect(entropy).toBeGreaterThan(1);
  }).toPass({ timeout: 7000 });
});
