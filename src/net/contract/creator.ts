import type { Call, MainPage } from './call';

/** A creator's figures of one day. */
export interface DataCenterDay {
  /** YYYYMMDD */
  Day: string;
  BrowseCount: number;
  BrowsingCount: number;
  LikeCount: number;
  CommentCount: number;
  FansBrowseCount: number;
  FansBrowsingCount: number;
  AllFansCount: number;
  AddFansCount: number;
  ReduceFansCount: number;
  ActiveFansCount: number;
  ManCount: number;
  WomanCount: number;
  UnknowSexCount: number;
  AgeUnder18Count: number;
  Agebetween18And23Count: number;
  Agebetween24And30Count: number;
  Agebetween31And40Count: number;
  Agebetween41And50Count: number;
  AgeOn50Count: number;
}

export interface CreditRecord {
  Describe: string;
  /** -1 takes credit away. */
  Type: number;
  Amount: number;
  /** Seconds. */
  CreateAt: number;
}

export interface CreatorCalls {
  /** Days are YYYYMMDD. */
  '/UserHandler/DataCenter': Call<
    { DayStart: string; DayEnd: string },
    { Yesterday?: DataCenterDay; List?: DataCenterDay[] }
  >;
  '/UserHandler/GetUserCredit': Call<MainPage, { List?: CreditRecord[] }>;
  /** Returns the signed address of an uploaded video, enciphered. */
  '/UserHandler/GetAuthURL': Call<{ URL: string }, { Data: string }>;
}
