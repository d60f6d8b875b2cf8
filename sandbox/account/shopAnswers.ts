import { billsOf } from '../live/giftAnswers';
import { acknowledge, refuse, shop } from '../service';
import { incomeOf, sumOf } from '../wallet/income';
import { fansOf } from './users';
import { ownerOfToken, shopTokenOf } from './login';

shop('POST /c/tt/token2token', ({ body, world }) => {
  const user = ownerOfToken(body.token, world) ?? refuse(401, '登錄已失效');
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

// The cash red packet and the reward coins. `minId` continues after the last record shown.

const after = <Item extends { id: number }>(
  list: Item[],
  { minId, pageSize = '10' }: { minId?: string; pageSize?: string },
) => list.filter(({ id }) => !Number(minId) || id < Number(minId)).slice(0, Number(pageSize));

const INCOME = 1;

shop('GET /c/deduction', ({ user }) => ({ consumableDeduction: user.deduction }));
shop('GET /c/deduction/details', ({ user: { deduction, deductions } }) => ({
  consumableDeduction: deduction,
  lockedDeduction: 0,
  totalDeduction: deductions.filter(({ type }) => type === INCOME).reduce((sum, { change }) => sum + change, 0),
  earnList: after(
    deductions.filter(({ type }) => type === INCOME),
    {},
  ),
  payList: after(
    deductions.filter(({ type }) => type !== INCOME),
    {},
  ),
}));
shop('GET /c/deduction/list', ({ query, user }) =>
  after(
    user.deductions.filter(({ type }) => query.type === undefined || type === Number(query.type)),
    query,
  ),
);

shop('GET /c/home/pollen', ({ user: { shopStats, pollens } }) => ({
  consumable: shopStats.pollen,
  locked: 0,
  total: pollens.filter(({ change }) => change > 0).reduce((sum, { change }) => sum + change, 0),
  list: after(pollens, {}),
}));
shop('GET /c/pollens', ({ query, user }) => after(user.pollens, query));
shop('GET /c/home/honey', ({ user }) => ({ allConsumed: user.shopStats.honey }));

shop('GET /c/home/fan', ({ user, world }) => {
  const fans = fansOf(world, user.info.ID);
  return {
    direct: fans.length,
    newFans: Math.min(2, fans.length),
    list: fans.map(({ info, following }, at) => ({
      name: info.NickName,
      avatarUrl: info.Portrait,
      numInvited: following.length,
      new: at < 2,
    })),
  };
});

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

shop('GET /c/giftKinds', () => []);
shop('GET /c/gameAreas', () => []);
shop('GET /c/updates', () => ({}));
