import { faultOf, isOpenAt, netAmount } from './rules';

test.each([
  ['', 10_000, '提現金額不能為空'],
  ['-5', 10_000, '提現金額不能為空'],
  ['abc', 10_000, '提現金額不能為空'],
  ['99.99', 10_000, '提现金额不能小于HK$100'],
  ['8.2', 820, undefined],
  ['100', 10_000, undefined],
])('the fault in a withdrawal of "%s" with a minimum of %d cents: %s', (amount, minimum, fault) => {
  expect(faultOf(amount, minimum)).toBe(fault);
});

test('the fee is taken off the amount', () => {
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
