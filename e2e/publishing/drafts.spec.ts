import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test('the draft box opens a draft in its editor, and deletes only what is ticked', async ({ app, page }) => {
  await app.signIn();
  const article = page.getByText('離島一日遊');
  const live = page.getByText('週日讀書會');
  await page.clock.install();
  for (const [route, field, text] of [
    ['MicroNewsAndVideoCreate', '添加標題', '離島一日遊'],
    ['liveCreate', '請輸入直播標題', '週日讀書會'],
  ] as const) {
    // A draft's ID is the second in which it was created, so the second draft needs a later one.
    await page.clock.fastForward(1000);
    await app.open(route);
    await page.getByPlaceholder(field).fill(text);
    await app.pressBack();
    await press(page, '保存');
    await expect(page.getByPlaceholder(field)).toHaveCount(0);
  }
  await app.open('DraftBox');
  await live.click();
  await expect(page.getByPlaceholder('請輸入直播標題')).toHaveValue('週日讀書會');
  await app.pressBack();

  await press(page, '管理');
  await press(page, '全選');
  await press(page, '取消全選');
  await article.click();
  await press(page, '刪除');
  await expect(article).toHaveCount(0);
  await expect(live).toBeVisible();
  await press(page, '全選');
  await press(page, '刪除');
  await expect(live).toHaveCount(0);
  await app.pressBack();
  await press(page, '創作');
  await expect(page.getByText('草稿箱', { exact: true })).toBeVisible();
});
