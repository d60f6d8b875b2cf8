import type { AccountCalls } from '#/net/contract/account';
import { MINUTE } from '../durations';
import { readIdentityToken } from '../outside/identityTokens';
import { mentions } from '../search';
import { acknowledge, main, page, refuse } from '../service';
import { countTask } from '../tasks/count';
import type { User, World } from '../world';
import { signIn } from './login';
import { addUser, fansOf, follow, publicUser, userOf } from './users';

// What a verification code is for, by `Operation`.
const SIGN_IN = 1;
const NEW_PASSWORD = 2;
const PAY_PASSWORD = 4;

const CLOSED = 2;

const RESEND_AFTER = 25_000;
const CODE_LIFETIME = 10 * MINUTE;

type Receiver = { Mobile?: string; Email?: string };

const receiverOf = ({ Mobile, Email }: Receiver) => Mobile || Email || refuse(1001, '缺少手機號或郵箱');

/** Finds a user by phone number or e-mail address. Users may lack either, so an empty text finds nobody. */
const findUser = (world: World, account: string) =>
  world.users.find(({ info }) => account && [info.Mobile, info.Email].includes(account));

const expectUser = (world: World, account: string) => findUser(world, account) ?? refuse(1202, '賬號不存在');

function checkFree(world: World, { Mobile, Email }: Receiver) {
  if (Mobile && findUser(world, Mobile)) refuse(2101, '此手機號已經被註冊');
  if (Email && findUser(world, Email)) refuse(2102, '此郵箱已經被註冊');
}

/** Checks a verification code, which can be used only once. */
function redeemCode(world: World, receiver: string, code: string) {
  const sent = world.verifyCodes.get(receiver);
  if (sent?.code !== code || world.now() - sent.at > CODE_LIFETIME) refuse(10003, '驗證碼錯誤');
  world.verifyCodes.delete(receiver);
}

const digitsOf = (text = '') => text.replace(/\D/g, '').replace(/^0+/, '');

/** Resetting the wallet's password requires the phone number that is bound to the account. */
function checkBound(user: User, number = '', region = '') {
  const bound = digitsOf(user.info.Mobile);
  // The bound number may include the region, and after it a leading 0.
  const spellings = [number, region + number, region + digitsOf(number)];
  if (!bound || !spellings.map(digitsOf).includes(bound)) refuse(1001, '請使用已綁定的手機號');
}

main('/UserHandler/SendVerifyCode', (visit) => {
  // Without `user`, because reading it refuses guests.
  const { body, world } = visit;
  const receiver = receiverOf(body);
  if (body.Operation === PAY_PASSWORD) checkBound(visit.user, body.Mobile, body.Region);
  if (body.Operation === NEW_PASSWORD) expectUser(world, receiver);
  const last = world.verifyCodes.get(receiver);
  if (last && world.now() - last.at < RESEND_AFTER) refuse(10002, '發送驗證碼過於頻繁');
  const code = String(Math.floor(100000 + Math.random() * 900000));
  world.verifyCodes.set(receiver, { code, at: world.now() });
  world.onVerifyCode?.(receiver, code);
  return {};
});

main('/UserHandler/SignUp', ({ body: { User: asked }, world }) => {
  const receiver = receiverOf(asked);
  checkFree(world, asked);
  redeemCode(world, receiver, asked.VerifyCode);
  return { Token: signIn(addUser(world, { Mobile: asked.Mobile ?? '', Email: asked.Email ?? '' }, asked.Password)) };
});

main('/UserHandler/SignIn', ({ body, world }) => {
  const user = expectUser(world, body.UserName);
  if (user.password !== body.Password) refuse(1203, '賬號或密碼錯誤');
  return { Token: signIn(user) };
});

main('/UserHandler/SignInVerifyCode', ({ body, world }) => {
  const receiver = receiverOf(body);
  const user = expectUser(world, receiver);
  redeemCode(world, receiver, body.VerifyCode);
  if (body.Operation === SIGN_IN) return { Token: signIn(user) };
  user.password = body.Password;
  return {};
});

main('/UserHandler/AuthSignIn', ({ body, world }) => {
  const id = readIdentityToken(body.AuthType, body.IdentityToken) ?? refuse(1203, '第三方賬號驗證失敗');
  const account = `${body.AuthType}:${id}`;
  let user = world.users.find(({ outsideAccount }) => outsideAccount === account);
  if (!user) {
    user = addUser(world, { Email: body.Email ?? '' });
    if (body.UserName) user.info.NickName = body.UserName;
    if (body.HeadUrl) user.info.Portrait = body.HeadUrl;
    user.outsideAccount = account;
  }
  return { Token: signIn(user) };
});

main('/UserHandler/AuthQRcodeLogin', ({ body, user, world }) => {
  if (!body.Ticket || world.usedTickets.has(body.Ticket)) refuse(1001, '二維碼已失效，請刷新後重試');
  world.usedTickets.set(body.Ticket, user.info.ID);
  return {};
});

main('/UserHandler/GetUserInfo', (visit) => {
  const { body, visitor, world } = visit;
  // Only one's own record requires a login.
  if (!body.UserID || body.UserID === visitor?.info.ID) return { UserInfo: visit.user.info };
  return { UserInfo: { ...userOf(world, body.UserID).info, Mobile: '', Email: '' } };
});

/** A closed account loses its name, portrait, introduction, phone number and e-mail address. Its works stay. */
function closeAccount(user: User) {
  Object.assign(user.info, { NickName: '已註銷用戶', Portrait: '', Detail: '', Mobile: '', Email: '' });
  Object.assign(user, { isClosed: true, outsideAccount: undefined });
}

function setPayPassword(world: World, user: User, body: AccountCalls['/UserHandler/UpdateUserInfo']['body']) {
  const { PayPassword = '', OldPayPassword } = body.NewUserInfo;
  if (PayPassword.length !== 6) refuse(1001, '請設置6位安全密碼');
  if (OldPayPassword === undefined) {
    checkBound(user, body.Mobile, body.MobileRegion);
    redeemCode(world, body.Mobile ?? '', body.VerifyCode ?? '');
  } else if (OldPayPassword !== user.wallet.payPassword) refuse(1203, '舊的安全密碼錯誤');
  user.wallet.payPassword = PayPassword;
  user.info.SetPayPassword = true;
}

main('/UserHandler/UpdateUserInfo', ({ body, user, world }) => {
  const { Status, RecommendInviteCode, PayPassword, OldPayPassword: _, ...changes } = body.NewUserInfo;
  checkFree(world, changes);
  if (PayPassword !== undefined) setPayPassword(world, user, body);
  if (Status === CLOSED) closeAccount(user);
  if (RecommendInviteCode !== undefined) {
    const inviter = world.users.find(({ info }) => info.InviteCode && info.InviteCode === RecommendInviteCode);
    if (!inviter || inviter === user) refuse(1210, '邀請碼無效');
    if (user.info.RecommendInviteCode) refuse(1210, '您已經綁定過邀請碼');
    user.info.RecommendInviteCode = RecommendInviteCode;
  }
  Object.assign(user.info, changes);
  return {};
});

main('/UserHandler/GetHeadlineUserInfo', ({ body, visitor, world }) => ({
  UserInfo: publicUser(userOf(world, body.HeadlineUserID ?? visitor?.info.ID ?? 0), visitor),
}));

main('/UserHandler/GetUserInfoConditional', ({ body, visitor, world }) => {
  const { NickName, AccountType } = body.Condition;
  const found = world.users
    .filter(({ info }) => mentions(NickName, info.NickName, info.Detail))
    .map((user) => publicUser(user, visitor))
    .filter((user) => !AccountType || user.AccountType === AccountType);
  return { UserList: page(found, body).items };
});

main('/UserHandler/GetSearchs', ({ body, world }) => ({ Searchs: page(world.hotWords, body).items }));

main('/UserHandler/AttentionUser', ({ body, user, world }) => {
  if (follow(user, userOf(world, body.AttentionUserID))) countTask(world, user, 'Attention');
  return {};
});

main('/UserHandler/CancelAttentionUser', ({ body, user, world }) => {
  const index = user.following.indexOf(body.AttentionUserID);
  if (index >= 0) {
    user.following.splice(index, 1);
    user.info.Attentions -= 1;
    userOf(world, body.AttentionUserID).info.Fans -= 1;
  }
  return {};
});

main('/UserHandler/GetAttentions', ({ body, user, world }) => {
  const owner = body.UserID ? userOf(world, body.UserID) : user;
  const people = owner.following.map((id) => publicUser(userOf(world, id), user));
  return { AttentionsList: page(people, body).items };
});

main('/UserHandler/GetFans', ({ body, user, world }) => ({
  FansList: page(fansOf(world, user.info.ID), body).items.map((fan) => publicUser(fan, user)),
}));

main('/UserHandler/GetAttentionFans', ({ body, user, world }) => ({
  Data: world.users
    .filter(({ info, following }) => user.following.includes(info.ID) || following.includes(user.info.ID))
    .filter(({ info }) => info.NickName.includes(body.NickName))
    .map((one) => publicUser(one, user)),
}));

acknowledge(
  '/UserHandler/GetSmsCode',
  '/UserHandler/GetUserFans',
  '/UserHandler/GetVerifyImage',
  '/UserHandler/RegisterPhone',
  '/UserHandler/SearchUser',
);
