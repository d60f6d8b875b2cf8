import { faultOf } from './faultOf';

const card = { id: 1, bankName: '中國銀行', cardId: '6217850000001234567' };
const WRONG = '請輸入正確的金額(最多兩位小數)';
const ZERO = '提現金額不能為0';

test.each<[amount: string, fault: string | undefined]>([
  ['', '請輸入提現金額'],
  ...['01', '.5', '1.234', '-1', ' 1', '1,5', '1e2'].map((amount): [string, string] => [amount, WRONG]),
  ...['0', '0.', '0.00'].map((amount): [string, string] => [amount, ZERO]),
  ['12.', undefined],
  ['0.29', undefined],
  ['456', undefined],
  ['456.01', '可提現金額不足'],
])('of 456 yuan "%s" are withdrawn: %s', (amount, fault) => {
  expect(faultOf({ amount, card, canWithdraw: 45600 })).toBe(fault);
});

test('the card comes after the amount; a balance that is not known yet forbids nothing', () => {
  expect(faultOf({ amount: '0' })).toBe(ZERO);
  expect(faultOf({ amount: '500', canWithdraw: 100 })).toBe('請選擇銀行卡');
  expect(faultOf({ amount: '500', card })).toBeUndefined();
});
