import type { Call, MainPage, UnusedCall } from './call';

/** The main service's record of a user. */
export interface UserInfo {
  ID: number;
  NickName: string;
  /** Address of the picture. */
  Portrait: string;
  Background: string;
  Detail: string;
  /** 1 male, 2 female. */
  Sex: number;
  /** Seconds; 0 when unset. */
  BornTime: number;
  Email: string;
  Mobile: string;
  /** 2 is VIP, until `VipExpire`. */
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
  /** In units of 10^-12. */
  Orlvane: number;
  OrlvaneAddress?: string;
  SetPayPassword: boolean;
}

interface Token {
  Token: string;
}

/** 1 phone, 2 e-mail. */
type AddressKind = 1 | 2;

interface AddressFields {
  Kind: AddressKind;
  Mobile?: string;
  Email?: string;
}

/** `Operation` 1 signs in, 2 sets a new password. */
type VerifyCodeFields = AddressFields & { VerifyCode: string } & (
    { Operation: 1 } | { Operation: 2; Password: string }
  );

export interface OutsideAccountRecord {
  /** 1 Google, 4 Apple. */
  AuthType: number;
  UserName: string | null;
  Email?: string | null;
  /** The account's id. Anybody can name one: the service takes it from the token. */
  ClientId: string;
  HeadUrl: string | null;
  /** What that company has signed: its `sub` is the account's id. */
  IdentityToken: string;
}

/**
 * A user as others see them. `AttentionStatus` 2 and above: the visitor follows that user;
 * `FansFlag` 2: they follow each other.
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

/** What the people who follow and are followed are listed with. */
export type ListedUser = Pick<PublicUser, 'ID' | 'NickName' | 'Portrait' | 'AccountType' | 'ChatUserID'> & {
  UserName?: string;
  Detail?: string;
  Fans?: number;
  AttentionStatus?: number;
  FansFlag?: number | string;
};

/** `Kind` 1 a person, 2 a self-media account; the service also takes it as a text. */
interface Attention {
  AttentionUserID: number;
  Kind?: number | string;
}

/** Six characters that stand before every transfer of tokens. The service keeps them, the app never does. */
interface SecurityPassword {
  PayPassword?: string;
  OldPayPassword?: string;
}

/** Shows that the user holds the bound phone. */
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
  /** `Operation` 4 lets the user set the security password. */
  '/UserHandler/SendVerifyCode': Call<AddressFields & { Operation: 1 | 2 | 4; Region?: string }>;
  '/UserHandler/AuthSignIn': Call<OutsideAccountRecord, Token>;
  '/UserHandler/AuthQRcodeLogin': Call<{ Ticket: string }>;

  /** `UserID` 0 is the visitor; `TargetID` the visitor's id when asking for another user. */
  '/UserHandler/GetUserInfo': Call<{ UserID: number; TargetID?: number }, { UserInfo?: UserInfo }>;
  /** Without an id the user's own. */
  '/UserHandler/GetHeadlineUserInfo': Call<{ HeadlineUserID?: number }, { UserInfo: PublicUser }>;
  /** `Status` 2 closes the account. */
  '/UserHandler/UpdateUserInfo': Call<
    { UserID?: 0; NewUserInfo: Partial<UserInfo> & SecurityPassword & { Status?: 2 } } & Partial<PhoneProof>
  >;
  '/UserHandler/GetUserInfoConditional': Call<
    MainPage & { Condition: { NickName: string; AccountType?: number } },
    { UserList?: PublicUser[] }
  >;
  /** Hot search words. */
  '/UserHandler/GetSearchs': Call<MainPage, { Searchs?: { Content: string }[] }>;

  '/UserHandler/AttentionUser': Call<Attention>;
  '/UserHandler/CancelAttentionUser': Call<Attention>;
  '/UserHandler/GetAttentions': Call<MainPage & { UserID?: number; Kind?: number }, { AttentionsList?: ListedUser[] }>;
  '/UserHandler/GetFans': Call<MainPage & { Kind: number }, { FansList?: ListedUser[] }>;
  /** People linked to the visitor by following, by nickname; the empty text finds all. */
  '/UserHandler/GetAttentionFans': Call<{ NickName: string }, { Data?: ListedUser[] }>;

  '/UserHandler/GetSmsCode': UnusedCall;
  '/UserHandler/GetUserFans': UnusedCall;
  '/UserHandler/GetVerifyImage': UnusedCall;
  '/UserHandler/RegisterPhone': UnusedCall;
  '/UserHandler/SearchUser': UnusedCall;
}
