import { refuse, shop } from '../service';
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

shop('GET /c/stats/my/data', ({ user: { shopStats, deduction, anchorMoney } }) => ({
  money: shopStats.money,
  anchorMoney,
  allRecharge: shopStats.money,
  allGive: 0,
  consumableDeduction: deduction,
  liveIncome: { canWithdraw: anchorMoney },
}));
