import { isInGather } from '../../sandbox/mall/gathers';
import { JOURNEY_LENGTH } from '../../sandbox/orders/parcels';
import { moveOrder } from '../../sandbox/orders/progress';
import { expect, test } from '../helpers/app';
import { confirmPayment } from '../helpers/payment';
import { press } from '../helpers/touch';

for (const [way, cashier] of [
  ['微信支付', 'wechat'],
  ['支付寶', 'alipay'],
] as const) {
  test(`from a product over the cart to its receipt, paid by ${way}`, async ({ app, page, sandbox }) => {
    await page.clock.install();
    const user = sandbox.world.users[0]!;
    // The front page of the mall shows the products of this gather.
    const product = sandbox.world.products.find(({ id }) => isInGather(sandbox.world.shopConfig.pickGatherId, id))!;
    const sku = product.Skus[0]!;
    const stock = sku.stock;
    const elsewhere = user.receivers[1]!;
    user.cart = {};
    await app.signIn();

    await page.getByRole('tab', { name: 'MALL' }).click();
    await page.getByRole('region', { name: 'Kestro甄選' }).getByRole('link', { name: product.name }).click();
    await press(page, '加購物車');
    const sheet = page.getByRole('dialog', { name: '選擇規格' });
    for (const pair of sku.attrText.split(','))
      await sheet.getByRole('radio', { name: pair.split(':')[1], exact: true }).click();
    await sheet.getByRole('button', { name: '加購物車' }).click();
    await press(page, '購物車，1件');

    await page.getByRole('article').filter({ hasText: product.name }).getByRole('checkbox').press(' ');
    await press(page, '结算(1)');
    await page.getByRole('button', { name: user.receivers[0]!.address }).click();
    await page.getByRole('button').filter({ hasText: elsewhere.address }).click();
    await page.getByRole('button', { name: '支付方式' }).click();
    await press(page, way);
    await press(page, '去支付');
    await confirmPayment(app, page, cashier);

    const order = page.getByRole('article').filter({ hasText: '訂單號' }).first();
    await expect(order).toContainText('待發貨');
    await expect(order).toContainText(product.name);
    expect(sku.stock).toBe(stock - 1);

    // Ships the order, then moves its parcel to the last tracking step.
    for (let step = 0; step <= JOURNEY_LENGTH; step += 1) moveOrder(sandbox.world, user, user.orders[0]!);
    await order.click();
    await expect(page.getByText(elsewhere.address)).toBeVisible();
    await page.getByRole('link', { name: '快件已簽收' }).click();
    await expect(page.getByText('已簽收', { exact: true })).toBeVisible();
    await expect(page.getByRole('listitem')).toHaveCount(JOURNEY_LENGTH);
    await app.pressBack();

    await press(page, '確認收貨');
    await press(page, '確認');
    await expect(page.getByText('交易成功')).toBeVisible();
    await app.pressBack();
    await expect(order).toContainText('已完成');
  });
}
