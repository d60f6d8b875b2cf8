import type { Call, MainPage, UnusedCall } from './call';

/** What everybody can see of a user. */
interface Profile {
  ID: number;
  NickName: string;
  /** Address of the user's picture. */
  Portrait: string;
  Background: string;
  Detail: string;
  /** Sex: 1 male, 2 female. */
  Sex: number;
  ChatUserID: string;
  Fans: number;
  Attentions: number;
  HeadLineCount: number;
  GetlikeCount: number;
}

/** A user's whole record. */
export interface UserInfo extends Profile {
  /** Date of birth in epoch seconds; 0 when unset. */
  BornTime: number;
  Email: string;
  Mobile: string;
  /** Level 2 is VIP, until `VipExpire`. */
  Level: number;
  VipExpire: string;
  InviteCode: string;
  RecommendInviteCode: string;
  BeeLevel: number;
  Credit: number;
  Integral: number;
  /** Balance of Orlvane coins in units of 10^-12. */
  Orlvane: number;
  OrlvaneAddress?: string;
  SetPayPassword: boolean;
}

interface Token {
  Token: string;
}

/** The phone number or e-mail address of an account. */
interface Contact {
  /** 1 for a phone number, 2 for an e-mail address. */
  Kind: 1 | 2;
  Mobile?: string;
  Email?: string;
}

export interface OutsideAccountRecord {
  /** Provider of the sign-in: 1 Google, 4 Apple. */
  AuthType: number;
  UserName: string | null;
  Email?: string | null;
  /** The user's id at the provider. Not proof of identity: the service reads the id from `IdentityToken`. */
  ClientId: string;
  HeadUrl: string | null;
  /** The token signed by the provider; its `sub` is the user's id there. */
  IdentityToken: string;
}

/** A user as others see them. */
export interface PublicUser extends Profile {
  /** 2 for a self-media account. */
  AccountType: number;
  /** 2 and above: the visitor follows the user. */
  AttentionStatus: number;
  /** 2 when the visitor and the user follow each other. */
  FansFlag?: number;
}

/** A user in a list of followers or followed users. */
export type ListedUser = Pick<PublicUser, 'ID' | 'NickName' | 'Portrait' | 'AccountType' | 'ChatUserID'> & {
  UserName?: string;
  Detail?: string;
  Fans?: number;
  AttentionStatus?: number;
  FansFlag?: number | string;
};

interface Attention {
  AttentionUserID: number;
  /** Kind of the followed account: 1 a person, 2 a self-media account. The service also accepts it as text. */
  Kind?: number | string;
}

/** The six-character password that confirms transfers of tokens. The app never stores it. */
interface SecurityPassword {
  PayPassword?: string;
  OldPayPassword?: string;
}

/** The verification code that proves access to the user's phone number. */
interface PhoneProof {
  Kind: 1;
  Operation: 4;
  Mobile: string;
  MobileRegion: string;
  VerifyCode: string;
}

export interface AccountCalls {
  '/UserHandler/SignUp': Call<
    { User: Contact & { VerifyCode: string; Password: string; MobileRegion?: string } },
    Token
  >;
  '/UserHandler/SignIn': Call<{ UserName: string; Password: string }, Token>;
  /** What the code is for: `Operation` 1 signs in, 2 sets a new password, 4 sets the security password. */
  '/UserHandler/SendVerifyCode': Call<Contact & { Operation: 1 | 2 | 4; Region?: string }>;
  /** Signs in, or sets a new password and returns no token. */
  '/UserHandler/SignInVerifyCode': Call<
    Contact & { VerifyCode: string } & ({ Operation: 1 } | { Operation: 2; Password: string }),
    Partial<Token>
  >;
  '/UserHandler/AuthSignIn': Call<OutsideAccountRecord, Token>;
  '/UserHandler/AuthQRcodeLogin': Call<{ Ticket: string }>;

  /** `UserID` 0 is the visitor. For another user's profile `TargetID` is set, oddly, to the visitor's id. */
  '/UserHandler/GetUserInfo': Call<{ UserID: number; TargetID?: number }, { UserInfo?: UserInfo }>;
  /** Without `HeadlineUserID` the visitor's own profile. */
  '/UserHandler/GetHeadlineUserInfo': Call<{ HeadlineUserID?: number }, { UserInfo: PublicUser }>;
  /** `Status` 2 closes the account. */
  '/UserHandler/UpdateUserInfo': Call<
    { UserID?: 0; NewUserInfo: Partial<UserInfo> & SecurityPassword & { Status?: 2 } } & Partial<PhoneProof>
  >;
  '/UserHandler/GetUserInfoConditional': Call<
    MainPage & { Condition: { NickName: string; AccountType?: number } },
    { UserList?: PublicUser[] }
  >;
  /** Popular search words. */
  '/UserHandler/GetSearchs': Call<MainPage, { Searchs?: { Content: string }[] }>;

  '/UserHandler/AttentionUser': Call<Attention>;
  '/UserHandler/CancelAttentionUser': Call<Attention>;
  /** `Kind` 3 lists people and self-media accounts together. */
  '/UserHandler/GetAttentions': Call<MainPage & { UserID?: number; Kind: 3 }, { AttentionsList?: ListedUser[] }>;
  '/UserHandler/GetFans': Call<MainPage & { Kind: 3 }, { FansList?: ListedUser[] }>;
  /** Searches the visitor's followers and followed users by nickname; '' finds all. */
  '/UserHandler/GetAttentionFans': Call<{ NickName: string }, { Data?: ListedUser[] }>;

  '/UserHandler/GetSmsCode': UnusedCall;
  '/UserHandler/GetUserFans': UnusedCall;
  '/UserHandler/GetVerifyImage': UnusedCall;
  '/UserHandler/RegisterPhone': UnusedCall;
  '/UserHandler/SearchUser': UnusedCall;
}
