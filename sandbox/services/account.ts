import { main, refuse, shop } from '../service';
import { ownerOfToken, shopTokenOf, signIn } from './login';

main('/UserHandler/SignIn', ({ body, world }) => {
  const user =
    world.users.find(({ info }) => [info.Mobile, info.Email].includes(body.UserName)) ?? refuse(1202, '賬號不存在');
  if (user.password !== body.Password) refuse(1203, '賬號或密碼錯誤');
  return { Token: signIn(user) };
});

main('/UserHandler/GetUserInfo', ({ user }) => ({ UserInfo: user.info }));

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
