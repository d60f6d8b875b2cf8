import { ActionSheet } from '#/components';
import { PAYMENT_WAY_LIST } from '#/utils/paymentWays';
import { ActionSheetPay, askShopWay, canPayShop, defaultWay } from '.';

// Tests normally simulate all vendors' SDKs; here the list is that of a release.
jest.mock('#/platform/vendors/bundled', () => ({ bundled: { wechat: false, alipay: false } }));

test('without the SDKs of WeChat and Alipay there is PayPal, but not for the shop', async () => {
  const picker = jest.spyOn(ActionSheet, 'picker').mockResolvedValue(PAYMENT_WAY_LIST[2]);
  await ActionSheetPay();
  await askShopWay();
  const offered = picker.mock.calls.map(([rows]) => (rows as readonly { id?: string }[]).map(({ id }) => id));
  expect({ offered, defaultWay, canPayShop }).toEqual({
    offered: [['paypal'], []],
    defaultWay: 'paypal',
    canPayShop: false,
  });
});
