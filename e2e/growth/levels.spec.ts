import { showCode, signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { bodiesOf } from '../helpers/requests';
import { centreOf, press, pressTogether, tapAt } from '../helpers/touch';

test('several presses pay a level once, and the next level is then on offer', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('userUpgrade');
  await expect(page.getByText('剩余金幣 674')).toBeVisible();
  await expect(page.getByRole('tab', { name: '3级合伙人', exact: true })).toHaveAttribute('aria-selected', 'true');

  // A double tap and a later one. `click` would wait until the button can be pressed again.
  const place = await centreOf(page.getByRole('button', { name: '立即升級' }));
  for (const pause of [0, 130, 400]) {
    await page.waitForTimeout(pause);
    await tapAt(page, place, 'finger');
  }
  await expect(page.getByText('升級成功')).toBeVisible();
  await expect(page.getByRole('tab', { name: '4级合伙人', exact: true })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', { name: '3级合伙人' })).toBeVisible();
  await expect(page.getByText('剩余金幣 74')).toBeVisible();
  expect(bodiesOf(sandbox, '/UserHandler/Payment')).toEqual([{ Kind: 21 }]);
  expect(sandbox.world.users[0]!.info.BeeLevel).toBe(3);

  await press(page, '立即升級');
  await expect(page.getByText('金幣余額不足以升級')).toBeVisible();
  await press(page, '購買金幣');
  await expect.poll(() => app.routeName()).toBe('purchaseHoney');
});

test('a level is not bought by a press that follows the choice of another one', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('userUpgrade');
  await expect(page.getByText('剩余金幣 674')).toBeVisible();
  await page.clock.install();
  const upgrade = page.getByRole('button', { name: '立即升級' });
  await expect(upgrade).toBeEnabled();
  await pressTogether(page.getByRole('tab', { name: '5级合伙人', exact: true }), upgrade);
  await expect(page.getByRole('heading', { name: '5级合伙人' })).toBeInViewport({ ratio: 1 });
  await app.letTimePass(3000);
  expect(sandbox.requests('/UserHandler/Payment')).toEqual([]);
});

test('a level needs an inviter; after a lost answer, the app checks the level', async ({ app, page, sandbox }) => {
  const [user, inviter] = sandbox.world.users;
  user!.info.RecommendInviteCode = '';
  user!.wallet.totals.TotalHoney = 500_000;
  await app.signIn();
  await app.open('userUpgrade');
  await expect(page.getByText('剩余金幣 5000')).toBeVisible();
  await page.clock.install();
  const upgrade = async (message: string) => {
    await press(page, '立即升級');
    // The payment starts two seconds after the press.
    await page.clock.runFor(2000);
    await expect(page.getByText(message)).toBeVisible();
  };
  // Waits for the page's transition: Playwright would scroll to a button that is still moving, and displace the page.
  const expectPage = (name: string) => expect(page.getByRole('heading', { name })).toBeInViewport({ ratio: 1 });
  const choose = async (name: string) => {
    await page.getByRole('tab', { name, exact: true }).click();
    await expectPage(name);
  };

  // A level that cannot be bought yet is refused before the balance is checked.
  await choose('30级合伙人');
  await upgrade('目前系統不支持跨級升級');
  await press(page, '知道了');
  await choose('3级合伙人');
  await upgrade('請先去設置中心綁定邀請碼');
  await press(page, '立即綁定');
  await showCode(app, page, `https://kestro.example/?invitecode=${inviter!.info.InviteCode}`);
  await expect(page.getByText('綁定推薦碼成功')).toBeVisible();

  sandbox.answer('/UserHandler/Payment', ({ usual }) => usual(), { status: 504 });
  await upgrade('升級成功');
  await expectPage('4级合伙人');
  sandbox.answer('/UserHandler/Payment', undefined, { drop: true });
  await upgrade('暫時無法確認升級結果');
  await press(page, '知道了');
  expect(user!.info.BeeLevel).toBe(3);

  // Level 4 was not bought, so level 5 is still refused.
  await choose('5级合伙人');
  await upgrade('目前系統不支持跨級升級');
});

test('whoever signs in before a payment is sent does not pay it', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('userUpgrade');
  await expect(page.getByText('剩余金幣 674')).toBeVisible();
  await app.stopClock();
  const letMomentPass = () => page.clock.runFor(100);
  await press(page, '立即升級');
  await expect.poll(() => letMomentPass().then(() => page.getByText('升級中...').isVisible())).toBe(true);
  await signInElsewhere(app, sandbox);
  await expect.poll(() => letMomentPass().then(() => app.routeName())).not.toBe('userUpgrade');
  await app.signIn(sandbox.world.users[1]);
  await app.letTimePass(3000);
  expect(sandbox.requests('/UserHandler/Payment')).toEqual([]);
});
