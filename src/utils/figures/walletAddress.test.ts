import { isMistyped } from './walletAddress';

test.each([
  ['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAeD'],
  ['0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed', '0x5AAeb6053f3e94c9b9a09f33669435e7ef1beaed'],
  ['0x5AAEB6053F3E94C9B9A09F33669435E7EF1BEAED', '0x5AAEB6053F3E94C9B9A09F33669435E7EF1BEAEd'],
  ['TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE', 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSF'],
  ['TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t', 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLjt6'],
])('%s is right, %s has a typing error', (right, wrong) => {
  expect([isMistyped(right), isMistyped(wrong)]).toEqual([false, true]);
});
