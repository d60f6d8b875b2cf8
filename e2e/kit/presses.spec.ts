import { expect, test } from '../helpers/app';
import { centreOf, press, pressTogether, tapAt } from '../helpers/touch';

for (const pointer of ['mouse', 'finger'] as const) {
  test(`with a ${pointer}, a button that pays takes no press in its first moments`, async ({ app, page }) => {
    await app.open('kit', { section: 'Pressables' });
    const example = page.getByRole('region', { name: 'PressView' });
    const answer = example.getByRole('status');
    const button = example.getByRole('button', { name: 'no early press' });
    await expect(button).toBeEnabled();
    await app.stopClock();
    await app.open('kit', { section: 'Tabs' });
    await expect(button).toBeHidden();

    // Quick taps begin in the middle of the other screen, and end within the button's first 500 ms.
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

test('a share that is deselected together with the press that deletes is kept', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('cloudShare');
  await press(page, '編輯');
  const share = page.getByRole('checkbox').first();
  const remove = page.getByRole('button', { name: '取消分享', exact: true });
  await share.click();
  await pressTogether(share, remove);
  await expect(remove).toBeHidden();
  await expect(share).not.toBeChecked();
  await app.letTimePass();
  expect(sandbox.requests('/UserHandler/DeleteMyNetworkDiskShare')).toEqual([]);
});

test('a price that is chosen together with the press that pays is the one paid', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('purchaseHoney');
  const pay = page.getByRole('button', { name: '立即支付', exact: true });
  await page.getByRole('radio', { name: '余額支付' }).click();
  await expect(pay).toBeEnabled();
  await pressTogether(page.getByRole('radio', { name: '68元' }), pay);
  await expect(page.getByText('充值成功')).toBeVisible();
  expect(sandbox.requests('/UserHandler/Payment')[0]?.body).toMatchObject({ HoneyRechargeConfigID: 3 });
});

test('a press still counts when the tab of its page is left right after it', async ({ app, page }) => {
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: 8 });
  await pressTogether(page.getByRole('button', { name: '收藏' }), page.getByRole('tab', { name: '討論' }));
  await expect(page.getByText('收藏成功')).toBeVisible();
});
