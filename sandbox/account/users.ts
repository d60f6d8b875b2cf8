import type { PublicUser, UserInfo } from '#/net/contract/account';
import { nextID, refuse } from '../service';
import type { User, World } from '../world';
import { newUser } from './people';

export const userOf = (world: World, id: number) =>
  world.users.find(({ info }) => info.ID === id) ?? refuse(1202, '用戶不存在');

export function addUser(world: World, about: Partial<UserInfo>, password = '') {
  const user = newUser(nextID(world.users.map(({ info }) => info)), about, password);
  world.users.push(user);
  return user;
}

/** The public part of a user's record, and whether `visitor` follows them and is followed back. */
export function publicUser({ info, following, isSelfMedia }: User, visitor?: User): PublicUser {
  const isFollowed = visitor?.following.includes(info.ID);
  const followsBack = visitor && following.includes(visitor.info.ID);
  return {
    ID: info.ID,
    NickName: info.NickName,
    Portrait: info.Portrait,
    Background: info.Background,
    Detail: info.Detail,
    Sex: info.Sex,
    ChatUserID: info.ChatUserID,
    Fans: info.Fans,
    Attentions: info.Attentions,
    HeadLineCount: info.HeadLineCount,
    GetlikeCount: info.GetlikeCount,
    AccountType: isSelfMedia ? 2 : 1,
    AttentionStatus: isFollowed ? 2 : 1,
    FansFlag: isFollowed && followsBack ? 2 : 1,
  };
}

/** Follows a user. Returns false if they were followed already. */
export function follow(user: User, followed: User) {
  if (followed === user) refuse(1001, '不能關注自己');
  if (user.following.includes(followed.info.ID)) return false;
  user.following.unshift(followed.info.ID);
  user.info.Attentions += 1;
  followed.info.Fans += 1;
  return true;
}

export const fansOf = (world: World, id: number) => world.users.filter(({ following }) => following.includes(id));

export const isVip = (world: World, user?: User) =>
  user?.info.Level === 2 && Date.parse(user.info.VipExpire) > world.now();
