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
  await gallery.getByRole('button', { name: '關閉' }).tap();
  await expect(gallery).toBeHidden();
});
