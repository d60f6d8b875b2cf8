import { billsOf } from '../live/giftAnswers';
import { acknowledge, refuse, shop } from '../service';
import { incomeOf, sumOf } from '../wallet/income';
import { ownerOfToken, shopTokenOf } from './login';

shop('POST /c/tt/token2token', ({ body, world }) => {
  // The token is missing if the user has just signed out.
  const user = ownerOfToken(body.token ?? '', world) ?? refuse(401, '登錄已失效');
  return { token: shopTokenOf(user) };
});

shop('GET /c/my/info', ({ user: { info, shop } }) => ({
  id: info.ID,
  name: info.NickName,
  avatarUrl: info.Portrait,
  inviteCode: info.InviteCode,
  fansCount: info.Fans,
  ...shop,
}));

shop('GET /c/stats/my', ({ user }) => user.shopStats);

shop('GET /c/stats/my/data', ({ user, world }) => {
  const liveIncome = incomeOf(world, user);
  return {
    money: user.shopStats.money,
    anchorMoney: liveIncome.canWithdraw,
    allRecharge: sumOf(user.recharges.filter(({ payAt }) => payAt).map(({ moneyPay }) => moneyPay)),
    allGive: sumOf(billsOf(world, 'buyerId', user.info.ID).map(({ paymentMoney }) => paymentMoney)),
    consumableDeduction: user.deduction,
    liveIncome,
  };
});

shop('GET /c/home/honey', ({ user }) => ({ allConsumed: user.shopStats.honey }));

shop('GET /c/updates', () => ({}));

acknowledge(
  'POST /c/auth/wechat/app',
  'POST /c/code/sms',
  'GET /c/guides',
  'GET /c/home/money',
  'POST /c/honeys',
  'GET /c/honeys',
  'GET /c/income/my/detail',
  'GET /c/localtion/info',
  'POST /c/login/phonenum',
  'GET /c/moneys',
  'PUT /c/my/bindAddress',
  'PUT /c/my/info',
  'DELETE /c/my/info',
  'PUT /c/my/inviterCode',
  'POST /c/signup/phonenum',
  'GET /c/stats/my/incomeData',
  'POST /c/users/bindInviteCode',
  'GET /c/users/inviteCode/:code',
  'PUT /c/users/updatePhone',
  'POST /c/wxlite/qr',
);
