import type { Call, MainPage, UnusedCall } from './call';

/** A user as the main service knows them. */
export interface UserInfo {
  ID: number;
  NickName: string;
  /** Address of the user's picture. */
  Portrait: string;
  Background: string;
  Detail: string;
  /** Sex: 1 male, 2 female. */
  Sex: number;
  /** Date of birth in epoch seconds; 0 when unset. */
  BornTime: number;
  Email: string;
  Mobile: string;
  /** Level 2 is VIP, until `VipExpire`. */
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
  /** Balance of Orlvane coins in units of 10^-12. */
  Orlvane: number;
  OrlvaneAddress?: string;
  SetPayPassword: boolean;
}

interface Token {
  Token: string;
}

interface AddressFields {
  /** Kind of the address: 1 phone, 2 e-mail. */
  Kind: 1 | 2;
  Mobile?: string;
  Email?: string;
}

/** `Operation` 1 signs in, 2 sets a new password. */
type VerifyCodeFields = AddressFields & { VerifyCode: string } & (
    { Operation: 1 } | { Operation: 2; Password: string }
  );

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

/**
 * A user's public profile. `AttentionStatus` 2 and above: the visitor follows that user; `FansFlag` 2: they follow each
 * other.
 */
export type PublicUser = Pick<
  UserInfo,
  | 'ID'
  | 'NickName'
  | 'Portrait'
  | 'Background'
  | 'Detail'
  | 'Sex'
  | 'ChatUserID'
  | 'Fans'
  | 'Attentions'
  | 'HeadLineCount'
  | 'GetlikeCount'
> & { AccountType: number; AttentionStatus: number; FansFlag?: number };

/** A user in a list of followers or followed users. */
export type ListedUser = Pick<PublicUser, 'ID' | 'NickName' | 'Portrait' | 'AccountType' | 'ChatUserID'> & {
  UserName?: string;
  Detail?: string;
  Fans?: number;
  AttentionStatus?: number;
  FansFlag?: number | string;
};

/** `Kind` of the followed account: 1 a person, 2 a self-media account. The service also accepts it as text. */
interface Attention {
  AttentionUserID: number;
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
    { User: AddressFields & { VerifyCode: string; Password: string; MobileRegion?: string } },
    Token
  >;
  '/UserHandler/SignIn': Call<{ UserName: string; Password: string }, Token>;
  '/UserHandler/SignInVerifyCode': Call<VerifyCodeFields, Partial<Token>>;
  /** `Operation`: 1 signs in, 2 sets a new password, 4 sets the security password. */
  '/UserHandler/SendVerifyCode': Call<AddressFields & { Operation: 1 | 2 | 4; Region?: string }>;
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
  '/UserHandler/GetAttentions': Call<MainPage & { UserID?: number; Kind?: number }, { AttentionsList?: ListedUser[] }>;
  '/UserHandler/GetFans': Call<MainPage & { Kind: number }, { FansList?: ListedUser[] }>;
  /** Searches the visitor's followers and followed users by nickname; '' finds all. */
  '/UserHandler/GetAttentionFans': Call<{ NickName: string }, { Data?: ListedUser[] }>;

  '/UserHandler/GetSmsCode': UnusedCall;
  '/UserHandler/GetUserFans': UnusedCall;
  '/UserHandler/GetVerifyImage': UnusedCall;
  '/UserHandler/RegisterPhone': UnusedCall;
  '/UserHandler/SearchUser': UnusedCall;
}
