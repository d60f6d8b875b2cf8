import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test.beforeEach(({ app }) => app.open('kit', { section: 'Overlays' }));

test('a loading overlay ends by itself and never ends a later one', async ({ page }) => {
  await page.clock.install();
  await press(page, 'showLoading');
  await page.clock.runFor(4000);
  await expect(page.getByText('請稍後...')).toBeVisible();
  await page.clock.runFor(1500);
  await expect(page.getByText('請稍後...')).toBeHidden();

  // A second overlay follows after one second and ends after eight; the first one's limit is five.
  await press(page, 'showLoading, then showLongLoading');
  await page.clock.runFor(6000);
  await expect(page.getByText('上傳圖片中')).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText('上傳圖片中')).toBeHidden();
});

test('hiding the loading overlay leaves a message', async ({ page }) => {
  await page.clock.install();
  await press(page, 'showLoading, then a message and hideLoading');
  await page.clock.runFor(500);
  await expect(page.getByText('刪除失敗，請稍後再試')).toBeVisible();
});

test('a message stays above a loading cover and a dialog, and covers no button', async ({ page }) => {
  await page.clock.install();
  await page.getByRole('button', { name: 'a message, then showLoading and a question' }).click();
  const dialog = page.getByRole('dialog', { name: '系統提示' });
  const message = page.getByRole('alert').filter({ hasText: '支付成功' });
  await page.clock.runFor(1000);
  await expect(message).toBeVisible();
  const { y, height } = (await message.boundingBox())!;
  for (const button of await dialog.getByRole('button').all()) {
    expect(y + height).toBeLessThan((await button.boundingBox())!.y);
  }
  await page.clock.runFor(2000);
  await expect(message).toBeHidden();
  await expect(dialog).toBeVisible();
});

test('a long message can be read to its end, unless the next attempt begins', async ({ app, page }) => {
  await app.stopClock();
  const message = page.getByText(/^用戶名或密碼不正確/);
  await press(page, 'showError');
  await page.clock.runFor(3000);
  // A message counts as visible while it fades out, and Playwright's clock does not control that animation.
  await page.getByRole('alert').evaluate((alert) => Promise.all(alert.getAnimations().map(({ finished }) => finished)));
  await expect(message).toBeVisible();
  await page.clock.runFor(700);
  await expect(message).toBeHidden();

  await press(page, 'showError');
  await page.clock.runFor(2500);
  await press(page, 'showLoading');
  await page.clock.runFor(500);
  await expect(message).toBeHidden();
});

test('an alert runs only the chosen action', async ({ page }) => {
  const example = page.getByRole('region', { name: 'Alert.alert' });
  const dialog = page.getByRole('dialog');
  await example.getByRole('button', { name: 'two actions' }).click();
  await dialog.getByRole('button', { name: '確認' }).click();
  await expect(example.getByRole('status')).toHaveText('確認');
  await expect(dialog).toBeHidden();

  await example.getByRole('button', { name: 'two actions' }).click();
  await dialog.getByRole('button', { name: '關閉' }).click();
  await expect(dialog).toBeHidden();
  await expect(example.getByRole('status')).toHaveText('確認');
});

test('the back key, Escape and a press outside close only dialogs that may be closed', async ({ app, page }) => {
  await page.clock.install();
  const dialog = page.getByRole('dialog');
  for (const dismiss of [() => app.pressBack(), () => page.keyboard.press('Escape'), () => page.mouse.click(10, 10)]) {
    await page.getByRole('button', { name: 'one action' }).click();
    await expect(dialog).toBeFocused();
    await dismiss();
    await expect(dialog).toBeHidden();
    await page.getByRole('button', { name: 'not cancelable' }).click();
    await expect(dialog).toBeFocused();
    await dismiss();
    await app.letTimePass();
    await dialog.getByRole('button', { name: '確認' }).click();
    await expect(dialog).toBeHidden();
  }
  expect(await app.routeName()).toBe('kit');
});

test('a text field in a sheet keeps the place of its cursor', async ({ page }) => {
  await page.getByRole('button', { name: 'ModalView' }).click();
  const field = page.getByPlaceholder('請輸入文件夾名稱');
  await field.fill('2024');
  await field.press('Home');
  await page.keyboard.type('照片');
  await expect(field).toHaveValue('照片2024');
});

test('a sheet that is asked for while it closes comes back, and can be dismissed', async ({ page }) => {
  const example = page.getByRole('region', { name: 'ModalView' });
  const events = example.getByRole('status');
  const open = example.getByRole('button', { name: 'ModalView', exact: true });
  await open.click();
  await expect(events).toHaveText('onShow');
  await open.evaluate((button: HTMLElement) => {
    window.dispatchEvent(new Event('backkey'));
    button.click();
  });
  await expect(events).toHaveText('onShow onShow');

  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'disMiss' }).click();
  await expect(events).toHaveText('onShow onShow disMiss');
  await expect(sheet).toBeHidden();
});

test('of two quick answers the first one counts', async ({ page }) => {
  const example = page.getByRole('region', { name: 'Alert.alert' });
  await example.getByRole('button', { name: 'two actions' }).click();
  await page.getByRole('dialog').evaluate((dialog) => {
    dialog.querySelectorAll<HTMLElement>('[role=button]').forEach((button) => button.click());
  });
  await expect(example.getByRole('status')).toHaveText('取消');
});

test('a sliding panel only asks to be closed, and tells once when it is down', async ({ app, page }) => {
  const told = page.getByRole('region', { name: 'SlidingUpPanel' }).getByRole('status');
  await page.getByRole('button', { name: 'SlidingUpPanel', exact: true }).click();
  await expect(told).toHaveText('up');
  await page.touchscreen.tap(200, 100);
  await app.pressBack();
  await page.getByRole('dialog').getByRole('button', { name: '關閉' }).click();
  await page.getByRole('button', { name: 'handleSlideDown' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: 'SlidingUpPanel', exact: true }).click();
  await expect(told).toHaveText('up onQuickClose onQuickClose onQuickClose down up');
});

test("a person's card opens and closes by its button and by its owner", async ({ app, page }) => {
  await app.open('kit', { section: 'Cards' });
  const card = page.getByRole('dialog', { name: '林小夏' });
  const example = page.getByRole('region', { name: 'PrivateModal' });
  await example.getByRole('button', { name: '更多' }).click();
  await card.getByRole('button', { name: '取消關註' }).click();
  await expect(card).toBeHidden();
  await example.getByRole('button', { name: 'toggle' }).click();
  await expect(card).toBeVisible();
  await app.pressBack();
  await expect(card).toBeHidden();
  await example.getByRole('button', { name: 'show, then hide' }).click();
  await expect(card).toBeVisible();
  await expect(card).toBeHidden();
});
