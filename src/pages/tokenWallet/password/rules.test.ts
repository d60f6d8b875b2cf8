import { faultOfNewPassword, faultOfPhone } from './rules';

test.each([
  ['', '61234567', '61234567', '请選擇地區'],
  ['852', '', '61234567', '請輸入手機號'],
  ['852', '61234567', '61234567', undefined],
  ['852', '6123 4567', '+852 61234567', undefined],
  ['886', '912345678', '0912345678', undefined],
  ['886', '0912345678', '886912345678', undefined],
  ['225', '0701234567', '+225 0701234567', undefined],
  ['886', '0912345678', '091****678', undefined],
  ['886', '0912345679', '091****678', '請輸入已綁定的手機號'],
  ['852', '61234568', '61234567', '請輸入已綁定的手機號'],
  ['86', '61234567', '85261234567', '請輸入已綁定的手機號'],
])('area %p with phone %p, while %p is bound: %p', (area, phone, bound, fault) => {
  expect(faultOfPhone({ area, phone }, bound)).toBe(fault);
});

test.each([
  ['12345', '12345', '請設置6位數字密碼'],
  ['1234567', '1234567', '請設置6位數字密碼'],
  ['123456', '', '請輸入確認密碼'],
  ['123456', '12345', '設置密碼與確認密碼不一致'],
  ['abc 12', 'abc 12', undefined],
])('the new password %p, confirmed by %p: %p', (password, confirmation, fault) => {
  expect(faultOfNewPassword(password, confirmation)).toBe(fault);
});
