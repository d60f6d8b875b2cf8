import { readAmount } from './directions';

test.each([
  ['123.45', { cents: 12_345 }],
  ['123.46', { fault: 'too much' }],
  ['19.99', { cents: 1999 }],
  ['10', { cents: 1000 }],
  ['0', { cents: 0 }],
  ['', { fault: '請輸入有效金額' }],
  ['-5', { fault: '請輸入有效金額' }],
  ['5,0', { fault: '請輸入有效金額' }],
])('%s of 123.45', (text, expected) => {
  expect(readAmount(text, 12_345, 'too much')).toEqual(expected);
});
