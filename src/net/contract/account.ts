import type { Call, MainPage } from './call';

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
  Orlvane: number;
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

export interface OutsideAccount {
  /** 1 Google, 4 Apple. */
  AuthType: number;
  UserName: string | null;
  Email?: string | null;
  ClientId: string;
  HeadUrl: string | null;
}

export interface AttentionsPage extends MainPage {
  UserID: number;
  Kind?: number;
}

/** A user in a list of followed people or fans. `AttentionStatus` 2 and above: the visitor follows that user. */
export type ListedUser = Pick<UserInfo, 'ID' | 'NickName' | 'Portrait' | 'Detail' | 'Fans' | 'ChatUserID'> & {
  AttentionStatus: number;
};

export interface AccountCalls {
  '/UserHandler/SignUp': Call<
    { User: AddressFields & { VerifyCode: string; Password: string; MobileRegion?: string } },
    Token
  >;
  '/UserHandler/SignIn': Call<{ UserName: string; Password: string }, Token>;
  '/UserHandler/SignInVerifyCode': Call<VerifyCodeFields, Partial<Token>>;
  '/UserHandler/SendVerifyCode': Call<AddressFields & { Operation: 1 | 2; Region?: string }>;
  '/UserHandler/AuthSignIn': Call<OutsideAccount, Token>;
  '/UserHandler/AuthQRcodeLogin': Call<{ Ticket: string }>;

  /** `UserID` 0 is the visitor; `TargetID` the visitor's id when asking for another user. */
  '/UserHandler/GetUserInfo': Call<{ UserID: number; TargetID?: number }, { UserInfo: UserInfo }>;
  '/UserHandler/UpdateUserInfo': Call<{ UserID?: 0; NewUserInfo: Partial<UserInfo> & { Status?: 2 } }>;
  '/UserHandler/GetAttentions': Call<AttentionsPage, { AttentionsList?: ListedUser[] }>;
}
