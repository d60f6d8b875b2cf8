import { ActionSheet } from '#/components';
import { PAYMENT_WAY_LIST } from '#/utils/paymentWays';
import { ActionSheetPay, askShopWay, defaultWay } from '.';

jest.mock('#/platform/vendors/configured', () => ({ configured: { wechat: false } }));

test('without WeChat, Alipay is the default, and for mall orders the only way to pay', async () => {
  const picker = jest.spyOn(ActionSheet, 'picker').mockResolvedValue(PAYMENT_WAY_LIST[0]);
  await ActionSheetPay();
  await askShopWay();
  const offered = picker.mock.calls.map(([rows]) => (rows as readonly { id?: string }[]).map(({ id }) => id));
  expect(offered).toEqual([['alipay', 'paypal'], ['alipay']]);
  expect(defaultWay).toBe('alipay');
});
