import { expect, test } from '../helpers/app';
import { drag } from '../helpers/touch';

test('the gallery opens at the chosen picture, turns by a swipe and closes', async ({ app, page }) => {
  await app.open('kit', { section: 'Images' });
  await page.getByRole('button', { name: '照片 2' }).tap();
  const gallery = page.getByRole('dialog', { name: '圖片' });
  await expect(gallery.getByText('2 / 3')).toBeVisible();
  await expect(gallery.getByRole('img', { name: '圖片 2' })).toBeVisible();
  await drag(page, [300, 450], [60, 450]);
  await expect(gallery.getByText('3 / 3')).toBeVisible();
  await expect(gallery.getByRole('img', { name: '圖片 3' })).toBeInViewport({ ratio: 1 });
  await gallery.getByRole('button', { name: '關閉' }).tap();
  await expect(gallery).toBeHidden();
});

test('a picture that could not be loaded offline comes when the network is back', async ({ app, page }) => {
  await page.route('**/pictures/landscape/**', (route) => route.abort());
  await app.setNetwork('none');
  await app.open('kit', { section: 'Images' });
  const picture = page.getByRole('region', { name: 'Image', exact: true }).locator('img').first();
  await expect(picture).toHaveCSS('visibility', 'hidden');
  await page.unroute('**/pictures/landscape/**');
  // The app may notice only after the first reconnection that the picture has failed, and retries at the next one.
  await expect
    .poll(async () => {
      await app.setNetwork('none');
      await app.setNetwork('wifi');
      return picture.evaluate((element: HTMLImageElement) => element.naturalWidth);
    })
    .toBeGreaterThan(0);
  await expect(picture).toBeVisible();
});
