import { readAmount } from './readAmount';

test.each([
  ['123.45', 12_345],
  [' 19.99 ', 1999],
  ['10', 1000],
  ['0', 0],
  ['', undefined],
  ['-5', undefined],
  ['5,0', undefined],
])('the amount "%s" in cents: %s', (text, cents) => expect(readAmount(text)).toBe(cents));
