import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

const PRODUCT = 'GET /c/items/self/one/:id';

/** A SKU that costs as many dollars as its ID. */
const sku = (id: number, size: number, pack: number, stock: number) => ({
  id,
  attrText: `1_尺寸:${size},2_裝數:${pack}`,
  price: id * 100,
  stock,
});
/** A product whose SKUs combine two attributes. */
const crossed = {
  id: 9,
  price: 1990,
  attrs: JSON.stringify(['1_尺寸', '2_裝數'].map((name) => ({ name, values: ['1', '2'] }))),
  Skus: [sku(11, 1, 1, 0), sku(12, 1, 2, 2), sku(21, 2, 1, 5)],
};

const radio = (page: Page, group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name, exact: true });
const answerOf = (page: Page, name: string) => page.getByRole('region', { name }).getByRole('status');

test('the SKU sheet needs a full choice in stock; a reload keeps only the quantity', async ({ app, page, sandbox }) => {
  sandbox.answer(PRODUCT, crossed);
  await app.open('kit', { section: 'Mall' });
  await press(page, 'choices');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('HK$19.9請選擇 尺寸 裝數');

  await radio(page, '尺寸', '1').tap();
  await expect(radio(page, '裝數', '1')).toBeDisabled();
  await radio(page, '裝數', '1').tap({ force: true });
  await press(page, '確 定');
  await expect(page.getByText('請選擇 裝數'), 'in the sheet and as a toast').toHaveCount(2);

  await radio(page, '裝數', '2').tap();
  await expect(sheet).toContainText('HK$12已選:"1""2"');
  await expect(sheet.getByRole('button', { name: '減少數量' })).toBeDisabled();
  await press(page, '增加數量');
  await expect(sheet.getByRole('status')).toHaveText('2');
  await app.pressBack();
  await expect(sheet).toBeHidden();
  await press(page, 'choices');
  await press(page, '確 定');
  await expect(answerOf(page, 'ModalSku')).toHaveText('[9,12,2]');

  const anew = page.waitForResponse(/items\/self\/one/);
  await press(page, 'reload');
  await (await anew).finished();
  await press(page, 'choices');
  await expect(sheet).toContainText('請選擇 尺寸 裝數');
  await expect(sheet.getByRole('status')).toHaveText('2');
});

for (const [form, product, warning] of [
  ['choices', { ...crossed, attrs: undefined }, '商品已下架'],
  ['choices', { ...crossed, Skus: crossed.Skus.map((one) => ({ ...one, stock: 0 })) }, '商品庫存不足'],
  // This form takes the first SKU, which is sold out.
  ['one SKU', crossed, '商品庫存不足'],
] as const) {
  test(`the SKU sheet for ${form} warns: ${warning}`, async ({ app, page, sandbox }) => {
    sandbox.answer(PRODUCT, product);
    await app.open('kit', { section: 'Mall' });
    await press(page, form);
    await expect(page.getByRole('dialog')).toContainText(/HK\$1/);
    await press(page, '確 定');
    await expect(page.getByText(warning).last()).toBeVisible();
    await expect(answerOf(page, 'ModalSku')).toBeHidden();
  });
}

test('the region picker opens at its district; a new choice resets the levels below', async ({ app, page }) => {
  await app.open('kit', { section: 'Mall' });
  const chosen = page.getByRole('radio', { checked: true });
  const answer = answerOf(page, 'ModalAddr.picker');

  await press(page, 'from 南山區');
  await expect(chosen).toHaveText(['廣東省', '深圳市', '南山區']);
  await radio(page, '省份', '廣東省').click();
  await press(page, '確定');
  await expect(answer).toHaveText('440203 廣東省-深圳市-南山區');

  await press(page, 'from the default');
  await expect(chosen).toHaveText(['香港特別行政區', '香港島', '中西區']);
  await radio(page, '城市', '新界').click();
  await radio(page, '地區', '沙田區').click();
  await radio(page, '省份', '臺灣省').click();
  await expect(chosen).toHaveText(['臺灣省', '臺北市', '中正區']);
  await press(page, '取消');
  await expect(answer).toHaveText('cancelled');
});
