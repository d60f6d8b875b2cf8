import { formatAmount } from './formatAmount';

test.each([
  [9999, 9999],
  [10000, '1w'],
  [12345, '1.2w'],
  [11500, '1.2w'],
  ['99950', '10w'],
  ['many', 'many'],
  [undefined, undefined],
])('a popularity of %p reads %p', (value, shown) => expect(formatAmount(value)).toBe(shown));
