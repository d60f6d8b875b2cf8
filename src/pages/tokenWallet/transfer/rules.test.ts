import { faultOf } from './rules';

const transfer = { token: 'BNB', address: '0x1', amount: '0.1', available: '0.123456789012345678', minimum: '0.01' };

test.each([
  [{ token: undefined, address: '' }, '請選擇貨幣種類'],
  [{ address: '', available: '0' }, '請填寫轉賬地址'],
  [{ address: '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed' }, undefined],
  [{ address: '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAee' }, '無效的轉賬地址'],
  [{ address: '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed' }, undefined],
  [{ available: '0', amount: '' }, '當前幣種無可用余額'],
  [{ amount: '' }, '請填寫轉賬數量'],
  [{ amount: '1e-2' }, '請填寫轉賬數量'],
  [{ amount: '-1' }, '請填寫轉賬數量'],
  [{ amount: '0.123456789012345679' }, '不能大於可用數量'],
  [{ amount: '0.123456789012345678' }, undefined],
  [{ amount: '0.009999999999999999' }, '不能小於最低數量'],
  [{ amount: '0.01' }, undefined],
  [{ amount: '0.001', minimum: undefined }, undefined],
])('%o is answered with %p', (change, fault) => {
  expect(faultOf({ ...transfer, ...change })).toBe(fault);
});
