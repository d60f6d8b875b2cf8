import { expect, test } from '../helpers/app';
import { centreOf, pressTogether, tapAt } from '../helpers/touch';

for (const pointer of ['mouse', 'finger'] as const) {
  test(`with a ${pointer}, a button that pays takes no press in its first moments`, async ({ app, page }) => {
    await page.clock.install();
    await app.open('kit', { section: 'Pressables' });
    const example = page.getByRole('region', { name: 'PressView' });
    const answer = example.getByRole('status');
    const button = example.getByRole('button', { name: 'no early press' });
    await expect(button).toBeEnabled();
    await app.stopClock();
    await app.open('kit', { section: 'Tabs' });
    await expect(button).toBeHidden();

    // Taps the opened screen, then goes back.
    await tapAt(page, [195, 400], pointer);
    await app.pressBack();
    await expect(button).toBeVisible();
    const place = await centreOf(button);
    for (const pause of [0, 150, 150, 100]) {
      await page.clock.runFor(pause);
      await tapAt(page, place, pointer);
    }
    await page.clock.runFor(500);
    await expect(answer).toHaveText('0 presses');
    await tapAt(page, place, pointer);
    await page.clock.runFor(500);
    await expect(answer).toHaveText('1 presses');
  });
}

test('a choice counts for the button pressed with it', async ({ app, page, sandbox }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.signIn();
  await app.open('cloudShare');
  await button('編輯').click();
  const share = page.getByRole('checkbox').first();
  await share.click();
  // The first press deselects the only share, so the second one must delete nothing: the last line checks that.
  await pressTogether(share, button('取消分享'));
  await expect(button('取消分享')).toBeHidden();
  await expect(share).not.toBeChecked();

  await app.open('purchaseHoney');
  await page.getByRole('radio', { name: '余額支付' }).click();
  await expect(button('立即支付')).toBeEnabled();
  await pressTogether(page.getByRole('radio', { name: '68元' }), button('立即支付'));
  await expect(page.getByText('充值成功')).toBeVisible();
  expect(sandbox.requests('/UserHandler/Payment')[0]?.body).toMatchObject({ HoneyRechargeConfigID: 3 });
  expect(sandbox.requests('/UserHandler/DeleteMyNetworkDiskShare')).toEqual([]);
});

test('a press still counts when the tab of its page is left right after it', async ({ app, page }) => {
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: 8 });
  await pressTogether(page.getByRole('button', { name: '收藏' }), page.getByRole('tab', { name: '討論' }));
  await expect(page.getByText('收藏成功')).toBeVisible();
});
