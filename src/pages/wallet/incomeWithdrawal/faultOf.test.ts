import { faultOf } from './faultOf';

const card = { id: 1, bankName: '中國銀行', cardId: '6217850000001234567' };

test.each([
  ['請輸入提現金額', ['']],
  ['請輸入正確的金額(最多兩位小數)', ['01', '.5', '1.234', '-1', ' 1', '1,5', '1e2']],
  ['提現金額不能為0', ['0', '0.', '0.00']],
  ['可提現金額不足', ['456.01']],
  [undefined, ['12.', '0.29', '456']],
])('with 456 yuan available, the error is "%s" for %j', (fault, amounts) => {
  const faults = amounts.map((amount) => faultOf({ amount, card, canWithdraw: 45600 }));
  expect(faults).toEqual(amounts.map(() => fault));
});

test('errors come in the order amount, card, balance; while the balance is unknown, any amount is valid', () => {
  expect(faultOf({ amount: '0' })).toBe('提現金額不能為0');
  expect(faultOf({ amount: '500', canWithdraw: 100 })).toBe('請選擇銀行卡');
  expect(faultOf({ amount: '500', card })).toBeUndefined();
});
