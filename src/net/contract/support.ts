import type { Call, MainPage } from './call';

/** Feedback that the user has sent. */
export interface FeedbackEntry {
  ID: number;
  Content: string;
  Phone: string;
  /** 2 when the user has read the reply to the feedback. */
  ReadStatus: number;
  /** JSON text with the `reply`. */
  Extra: string;
  CreatedAt: string;
  /** Time of the reply; '' without one. */
  ReplyAt: string;
}

/** A reason for reporting content. */
export interface ReportType {
  ID: number;
  Kind: string | number;
  Describe: string;
}

export interface SupportCalls {
  '/UserHandler/CreateFeedback': Call<{ Feedback: Pick<FeedbackEntry, 'Content' | 'Phone'> }>;
  '/UserHandler/GetFeedbacks': Call<MainPage, { Feedbacks?: FeedbackEntry[] }>;
  '/UserHandler/GetFeedbackByID': Call<{ ID: number }, FeedbackEntry>;
  '/UserHandler/GetReportType': Call<object, { List?: ReportType[] }>;
  /** Reports an item; `Extra` is a JSON text. */
  '/UserHandler/UserReport': Call<{ ItemID: number; ReportTypeID: number; Extra: string }>;
  /** Sends the business cooperation form; `Extra` is a JSON text. */
  '/Util/UtilHandler/CreateAdvertiser': Call<{ Name: string; Extra: string }>;
}
