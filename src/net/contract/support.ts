import type { Call, MainPage } from './call';

/** A feedback that the user has sent. */
export interface FeedbackEntry {
  ID: number;
  Content: string;
  Phone: string;
  /** 2 once it is read. */
  ReadStatus: number;
  /** JSON text with `reply`. */
  Extra: string;
  CreatedAt: string;
  /** Empty while there is no reply. */
  ReplyAt: string;
}

/** A reason to report something. */
export interface ReportType {
  ID: number;
  Kind: string;
  Describe: string;
}

export interface SupportCalls {
  '/UserHandler/CreateFeedback': Call<{ Feedback: Pick<FeedbackEntry, 'Content' | 'Phone'> }>;
  '/UserHandler/GetFeedbacks': Call<MainPage, { Feedbacks?: FeedbackEntry[] }>;
  '/UserHandler/GetFeedbackByID': Call<{ ID: number }, FeedbackEntry>;
  '/UserHandler/GetReportType': Call<object, { List?: ReportType[] }>;
  /** `Extra` is JSON text. */
  '/UserHandler/UserReport': Call<{ ItemID: number; ReportTypeID: number; Extra: string }>;
  /** The form of business cooperation; `Extra` is JSON text. */
  '/Util/UtilHandler/CreateAdvertiser': Call<{ Name: string; Extra: string }>;
}
