import type { Call, MainPage } from './call';

/** A creator's statistics for one day. `Browse` stands for works shown in lists, `Browsing` for works read or played. */
export interface DataCenterDay {
  /** The day as YYYYMMDD, as a text or a number. */
  Day: string | number;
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
  /** -1 for a deduction of credit. */
  Type: number;
  Amount: number;
  /** Time of the change in epoch seconds. */
  CreateAt: number;
}

export interface CreatorCalls {
  /** Days are given as YYYYMMDD. */
  '/UserHandler/DataCenter': Call<
    { DayStart: string; DayEnd: string },
    { Yesterday?: DataCenterDay; List?: DataCenterDay[] }
  >;
  '/UserHandler/GetUserCredit': Call<MainPage, { List?: CreditRecord[] }>;
  /** Returns the encrypted, signed address of an uploaded video. */
  '/UserHandler/GetAuthURL': Call<{ URL: string }, { Data: string }>;
}
