import { formatBankCardNumber, getBankCardColor, tailOf } from './bankCard';
import { bytesToMB, convertSpeed, decimalToFraction, getFileSize, scaleSalesUnit } from './counts';
import { rotateMatrix } from './geometry';
import {
  calcHoneyData,
  calcPrice,
  getCurrencyItem,
  handleMoneyConversion,
  multiply,
  normalizeAmount,
  plainDecimal,
  subtract,
  toCents,
  toWholeCents,
} from './money';
import { isShopOwner } from './shopLevel';

describe('amounts', () => {
  test.each([
    [() => calcPrice(1230), '12.3'],
    [() => calcPrice(1200), '12'],
    [() => calcPrice(1200, 2, true), '12.00'],
    [() => calcPrice(5), '0.05'],
    [() => calcPrice(12345, 1), '123.5'],
    [() => calcPrice(-12345, 1), '-123.5'],
    [() => calcPrice(0), '0.00'],
    [() => calcPrice(0, 3), '0.000'],
    [() => calcPrice('0'), '0'],
    [() => calcPrice(undefined), '0.00'],
    [() => calcHoneyData(''), 0],
    [() => calcHoneyData(1050), 10.5],
    [() => handleMoneyConversion({ value: '1999' }), 19.99],
    [() => handleMoneyConversion({ value: 1200 }), 12],
    [() => handleMoneyConversion({ value: 1230, retain: true }), '12.30'],
    [() => handleMoneyConversion({ value: '1999', retain: true, digit: 0 }), '20'],
    [() => plainDecimal('0.50'), '0.5'],
    [() => plainDecimal(0.0000001), '0.0000001'],
    [() => plainDecimal('0.123456789012345678'), '0.123456789012345678'],
    [() => ['', undefined, 'x', 'Infinity'].map(plainDecimal), ['0', '0', '0', '0']],
    [() => toCents('0.29'), 29],
    [() => toCents('19.99'), 1999],
    [() => toCents('12.'), 1200],
    [() => toCents('.5'), 50],
    [() => toCents('0.005'), 0.5],
    [() => ['', '.', '-5', '1,5', '5元', '1e3', 'Infinity'].map(toCents), [0, 0, 0, 0, 0, 0, 0]],
    [() => toWholeCents('100.999'), 10_099],
    [() => ['12,5', '0,125', '１２．５', '12。5'].map(normalizeAmount), ['12.5', '0.125', '12.5', '12.5']],
    [() => ['1,000', '1,234,567.8'].map(normalizeAmount), ['1000', '1234567.8']],
    [() => ['HK$1,000', '1,000.5 USDT', '20元'].map(normalizeAmount), ['1000', '1000.5', '20']],
    [() => [' 200 ', '1.5', '-5', 'x'].map(normalizeAmount), ['200', '1.5', '-5', 'x']],
    [() => ['5萬', '9金幣', '10-'].map(normalizeAmount), ['5萬', '9金幣', '10-']],
    [() => multiply('8.2', 10), 82],
    [() => subtract(0.3, 0.1), '0.2'],
    [() => subtract('0.123456789012345678', 1), '-0.876543210987654322'],
    [() => subtract(1e-7, 0), '0.0000001'],
  ])('%s is %p', (call, expected) => expect(call()).toEqual(expected));

  test('the limits of a withdrawal', () => {
    const config = '{"WithdrawMin":{"BNB":2},"WithdrawFee":{}}';
    expect(getCurrencyItem({ config, currency: 'BNB' })).toEqual({ min: 2, fee: '0' });
    expect(getCurrencyItem({ config, currency: 'ETH' })).toEqual({ min: undefined, fee: '0' });
    expect(getCurrencyItem({ config, currency: '' })).toEqual({ min: '0', fee: '0' });
    expect(getCurrencyItem({ config: 'BNB', currency: 'BNB' })).toEqual({ min: '0', fee: '0' });
  });
});

test.each([
  [() => ['?', 1000, 1001].map(scaleSalesUnit), [0, '0.1萬+', '0.1万+']],
  [() => [10_050, 123_456, 1e8].map(scaleSalesUnit), ['1.01万+', '12.35万+', '9999萬+']],
  [() => rotateMatrix(90).map(Math.round).join(), '0,1,0,0,-1,0,0,0,0,0,1,0,0,0,0,1'],
  [() => getFileSize(0), '0.0B'],
  [() => getFileSize(1023), '1023.0B'],
  [() => getFileSize(1024), '1.0K'],
  [() => getFileSize(1536, 2), '1.50K'],
  [() => getFileSize(5 * 1024 ** 4, 0), '5T'],
  [() => getFileSize(-1), undefined],
  [() => bytesToMB(1572864), 1.5],
  [() => convertSpeed(1000), '1000.00 kb/s'],
  [() => convertSpeed(1500), '1.50 MB/s'],
  [() => decimalToFraction(0.5), '1:2'],
  [() => decimalToFraction(1.78), '89:50'],
  [() => decimalToFraction(0), '0:1'],
  [() => formatBankCardNumber({ cardNumber: '6222-0212 34567890' }), '**** **** **** 7890'],
  [() => formatBankCardNumber({ cardNumber: 12345 }), '*234 5'],
  [() => formatBankCardNumber({ cardNumber: '12345678', count: 8 }), '1234 5678'],
  [() => tailOf(6222021234567890), '7890'],
  [() => getBankCardColor({ code: '0308', opacity: 0.6 }).rgba, 'rgba(204, 45, 65, 0.6)'],
  [() => getBankCardColor({ code: '?' }).hex, ''],
  [() => [11, 20, 21, 32].map(isShopOwner), [false, false, true, true]],
])('%s is %p', (call, expected) => expect(call()).toEqual(expected));
