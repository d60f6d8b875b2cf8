import { arriving, inOrlvane, limitTo, withdrawalTerms } from './orlvane';

test.each([
  [() => inOrlvane(1e11), '0.1'],
  [() => inOrlvane(1), '0.000000000001'],
  [() => inOrlvane('1234567890123456789'), '1234567.890123456789'],
  [() => inOrlvane(undefined), '0'],
  [() => inOrlvane('soon'), '0'],
  [() => limitTo('2.5', '9999'), '2.5'],
  [() => limitTo('2.5', '2.5'), '2.5'],
  [() => limitTo('0.3', '0.30000000000000001'), '0.3'],
  [() => limitTo('2.5', '3abc'), '2.5'],
  [() => limitTo('2.5', '1.'), '1.'],
  [() => limitTo('2.5', 'abc'), 'abc'],
  [() => arriving('5', '1'), '4'],
  [() => arriving('0.3', '0.1'), '0.2'],
  [() => arriving('0', '0.0000001'), '-0.0000001'],
  [() => arriving('', '1'), '0'],
  [() => arriving('.', '1'), '0'],
])('%s is %p', (call, expected) => expect(call()).toBe(expected));

test('the terms of a withdrawal', () => {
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
