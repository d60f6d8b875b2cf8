import { formatBankCardNumber, getBankCardColor } from './bankCard';
import { bytesToMB, convertSpeed, decimalToFraction, getFileSize, handleCountFormat, scaleSalesUnit } from './counts';
import { isShopOwner, isValidVip } from './membership';
import { calACon, calcHoneyData, calcPrice, getCurrencyItem, handleMoneyConversion } from './money';
import { vip } from './shopLevel';
import { trans } from './sysConfig';

const mockState = {
  omuReducer: { userInfo: {}, sysConfig: '' as string | { Key: string; Value: string }[] },
  userReducer: { userData: '' as string | { level?: number }, sysconfigs: '' as string | object },
};
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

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
  ])('%s is %p', (call, expected) => expect(call()).toBe(expected));

  test('a gift counts by the share of the shop configuration', () => {
    expect(calACon(500)).toBe(500);
    mockState.userReducer.sysconfigs = {};
    expect(calACon(500)).toBe(500);
    mockState.userReducer.sysconfigs = { liveGift: { aCon: 30 } };
    expect([calACon(500), calACon(0)]).toEqual([150, 0]);
  });

  test('the limits of a withdrawal', () => {
    const config = '{"WithdrawMin":{"BNB":2},"WithdrawFee":{}}';
    expect(getCurrencyItem({ config, currency: 'BNB' })).toEqual({ min: 2, fee: '0' });
    expect(getCurrencyItem({ config, currency: '' })).toEqual({ min: '0', fee: '0' });
    expect(getCurrencyItem({ config: 'BNB', currency: 'BNB' })).toEqual({ min: '0', fee: '0' });
  });
});

test.each([
  [() => scaleSalesUnit('?'), 0],
  [() => scaleSalesUnit(1000), '0.1萬+'],
  [() => scaleSalesUnit(1001), '0.1万+'],
  [() => scaleSalesUnit(123456), '12.35万+'],
  [() => scaleSalesUnit(1e8), '9999萬+'],
  [() => handleCountFormat({ count: 999 }), 999],
  [() => handleCountFormat({ count: '1500' }), '1.5千'],
  [() => handleCountFormat({ count: '1500', thousand: false }), 1500],
  [() => handleCountFormat({ count: 9999 }), '10千'],
  [() => handleCountFormat({ count: 12345, thousand: false }), '1.23萬'],
  [() => handleCountFormat({ count: 1e8 - 1 }), '10000萬'],
  [() => handleCountFormat({ count: 3e8 }), '3億'],
  [() => handleCountFormat({ count: 1e12 }), 1e12],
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
  [() => formatBankCardNumber({ cardNumber: '12345' }), '*234 5'],
  [() => formatBankCardNumber({ cardNumber: '12345678', count: 8 }), '1234 5678'],
  [() => getBankCardColor({ code: '0308', opacity: 0.6 }).rgba, 'rgba(204, 45, 65, 0.6)'],
  [() => getBankCardColor({ code: '?' }).hex, ''],
])('%s is %p', (call, expected) => expect(call()).toBe(expected));

test('simplified characters follow the tables of the service', () => {
  expect(trans('软件')).toBe('软件');
  const tables = (fanti: string) => [
    { Key: 'jianti', Value: '软发软件' },
    { Key: 'fanti', Value: fanti },
  ];
  mockState.omuReducer.sysConfig = tables('軟發輭');
  expect(trans('软件 发')).toBe('軟件 發');
});

test('a membership ends with its date, a level counts from its step', () => {
  const isVip = (Level: number | string, end?: number) => {
    mockState.omuReducer.userInfo = { Level, VipExpire: end && new Date(Date.now() + end).toISOString() };
    return isValidVip();
  };
  expect([isVip(2, 9000), isVip('2'), isVip(2, -1000), isVip(1, 9000)]).toEqual([true, true, false, false]);

  expect([undefined, 11, 21].map((level) => vip({ level }))).toEqual([false, false, true]);
  expect(isShopOwner()).toBe(false);
  mockState.userReducer.userData = { level: 32 };
  expect(isShopOwner()).toBe(true);
});
