import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test("the mall's centre leads visitors to the sign-in and users to their orders and addresses", async ({
  app,
  page,
}) => {
  await app.open('vendoraCenter');
  await press(page, '待發貨');
  await expect.poll(() => app.routeName()).toBe('Login');
  await app.pressBack();

  await app.signIn();
  await expect(page.getByText('林曉彤')).toBeVisible();
  for (const [name, route] of [
    ['全部訂單', { name: 'userOrder' }],
    ['待付款', { name: 'userOrder', params: { initialPage: 1 } }],
    ['待發貨', { name: 'userOrder', params: { initialPage: 2 } }],
    ['待收貨', { name: 'userOrder', params: { initialPage: 3 } }],
    ['已完成', { name: 'userOrder', params: { initialPage: 4 } }],
    ['地址管理', { name: 'selfProductAddress' }],
  ] as const) {
    await press(page, name);
    await expect.poll(() => app.route()).toEqual(route);
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('vendoraCenter');
  }
});
