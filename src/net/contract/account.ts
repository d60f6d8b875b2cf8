import type { Call } from './call';

/** The main service's record of a person. */
export interface UserInfo {
  ID: number;
  NickName: string;
  Portrait: string;
  Background: string;
  Detail: string;
  /** 1 male, 2 female, 0 not given. */
  Sex: number;
  /** Seconds; 0 when not given. */
  BornTime: number;
  Email: string;
  Mobile: string;
  /** 2 is a VIP until `VipExpire`. */
  Level: number;
  VipExpire: string;
  InviteCode: string;
  RecommendInviteCode: string;
  ChatUserID: string;
  Fans: number;
  Attentions: number;
  HeadLineCount: number;
  GetlikeCount: number;
  BeeLevel: number;
  Credit: number;
  Integral: number;
  Orlvane: number;
  SetPayPassword: boolean;
}

export interface AccountCalls {
  '/UserHandler/SignIn': Call<{ UserName: string; Password: string }, { Token: string }>;
  '/UserHandler/GetUserInfo': Call<{ UserID: number }, { UserInfo: UserInfo }>;
}
