import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test("the mall's centre leads users to their orders and addresses, after a login", async ({ app, page }) => {
  await app.open('vendoraCenter');
  await press(page, '待發貨');
  await expect.poll(() => app.routeName()).toBe('Login');
  await app.pressBack();

  await app.signIn();
  await expect(page.getByText('林曉彤')).toBeVisible();
  const orders = page.getByRole('article');
  for (const [name, status] of [
    ['待付款', '待支付'],
    ['待發貨', '待發貨'],
    ['待收貨', '待收貨'],
    ['已完成', '已完成'],
  ] as const) {
    await press(page, name);
    await expect(orders.first()).toContainText(status);
    await expect(orders.filter({ hasNotText: status })).toHaveCount(0);
    await app.pressBack();
    await expect(orders).toHaveCount(0);
  }
  await press(page, '全部訂單');
  await expect(orders.filter({ hasText: '已關閉' }).first()).toBeVisible();
  await app.pressBack();
  await press(page, '地址管理');
  await expect(page.getByText('銅鑼灣道 88 號 12 樓 B 室')).toBeVisible();
});
