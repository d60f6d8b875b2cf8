import { afterFee, inOrlvane, limitTo, withdrawalTerms } from './orlvane';

test.each([
  [1e11, '0.1'],
  [1, '0.000000000001'],
  ['1234567890123456789', '1234567.890123456789'],
  [undefined, '0'],
  ['soon', '0'],
])('%p units are %p Orlvane', (units, coins) => expect(inOrlvane(units)).toBe(coins));

test.each([
  ['9999', '2.5'],
  ['2.5', '2.5'],
  ['2.50000000000000001', '2.5'],
  ['3abc', '2.5'],
  ['1.', '1.'],
  ['abc', 'abc'],
])('with 2.5 available, the entry %p becomes %p', (text, limited) => expect(limitTo('2.5', text)).toBe(limited));

test.each([
  ['5', '1', '4'],
  ['0.3', '0.1', '0.2'],
  ['0', '0.0000001', '-0.0000001'],
  ['', '1', '0'],
  ['.', '1', '0'],
])('%p less a fee of %p is %p', (text, fee, rest) => expect(afterFee(text, fee)).toBe(rest));

test('the terms of a withdrawal are read from the settings, where a later entry replaces an earlier one', () => {
  const entry = (Key: string, Value: string) => ({ Key, Value });
  expect(
    withdrawalTerms([
      entry('orlvaneWithdrawFee', '5'),
      entry('orlvaneWithdrawNetwork', '["Orlvane Mainnet","BEP20"]'),
      entry('orlvaneWithdrawFee', '1000000000000'),
      entry('orlvaneLeastWithdraw', '2000000000000'),
    ]),
  ).toEqual({ network: 'Orlvane Mainnet', fee: '1', least: '2' });
  expect(withdrawalTerms([entry('orlvaneWithdrawNetwork', 'BEP20')]).network).toBe('');
  expect(withdrawalTerms('')).toEqual({ network: '', fee: '0', least: '0' });
});
