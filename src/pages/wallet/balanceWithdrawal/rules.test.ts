import { faultOf, isOpenAt, netAmount, TO_ADDRESS, TO_CARD } from './rules';

const payout = { kind: TO_CARD, hasTarget: true, amount: '100', minimum: 10_000 } as const;

test.each([
  [{ hasTarget: false }, '请选择銀行卡'],
  [{ kind: TO_ADDRESS, hasTarget: false }, '请选择錢包地址'],
  [{ amount: '' }, '提現金額不能為空'],
  [{ amount: '-5' }, '提現金額不能為空'],
  [{ amount: 'abc' }, '提現金額不能為空'],
  [{ amount: '99.99' }, '提现金额不能小于HK$100'],
  [{ amount: '8.2', minimum: 820 }, undefined],
  [{ amount: '100' }, undefined],
] as const)('%o is answered with %s', (change, fault) => {
  expect(faultOf({ ...payout, ...change })).toBe(fault);
});

test('an amount arrives without the fee', () => {
  expect([netAmount('19.99', 7), netAmount('100', 0), netAmount('', 1)]).toEqual([18.59, 100, 0]);
});

test.each([
  ['09:00-18:00', '09:00:00', true],
  ['09:00-18:00', '18:00:00', true],
  ['9:00 - 18:00', '18:00:01', false],
  ['9:00:30-18:00', '09:00:29', false],
  ['22:00-02:00', '23:30:00', true],
  ['22:00-02:00', '01:00:00', true],
  ['22:00-02:00', '12:00:00', false],
  ['', '03:00:00', true],
  [undefined, '03:00:00', true],
])('the opening hours %s at %s', (openingHours, clock, isOpen) => {
  expect(isOpenAt(openingHours, new Date(`2026-12-26T${clock}`))).toBe(isOpen);
});
