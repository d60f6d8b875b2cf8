import { ActionSheet } from '#/components';
import { PAYMENT_WAY_LIST } from '#/utils/paymentWays';
import { ActionSheetPay, askShopWay, defaultWay } from '.';

jest.mock('#/platform/vendors/configured', () => ({ configured: { wechat: false } }));

test('without WeChat there are Alipay and PayPal, and for the shop Alipay alone', async () => {
  const picker = jest.spyOn(ActionSheet, 'picker').mockResolvedValue(PAYMENT_WAY_LIST[2]);
  await ActionSheetPay();
  await askShopWay();
  const offered = picker.mock.calls.map(([rows]) => (rows as readonly { id?: string }[]).map(({ id }) => id));
  expect({ offered, defaultWay }).toEqual({ offered: [['alipay', 'paypal'], ['alipay']], defaultWay: 'alipay' });
});
