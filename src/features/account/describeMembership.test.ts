import { describeMembership } from './describeMembership';

test.each([
  [{}, false, '超級會員：尚未開通', '妳還不是超級會員'],
  [{ Level: 1, VipExpire: '2031-03-01 08:00:00' }, false, '超級會員：尚未開通', '妳還不是超級會員'],
  [{ Level: 2, VipExpire: '2031-03-01 08:00:00' }, true, '超級會員', '2031.03.01 到期'],
  [{ Level: 2, VipExpire: '2021-03-01 08:00:00' }, false, '超級會員：已過期', '會員已過期'],
  [{ Level: 2 }, true, '超級會員', ''],
  [{ Level: 2, VipExpire: '?' }, true, '超級會員', ''],
])('the texts for %j, with isVip %j', (userInfo, isVip, status, detail) => {
  expect(describeMembership(userInfo, isVip)).toEqual({ status, detail });
});
