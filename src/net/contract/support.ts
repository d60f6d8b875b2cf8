import type { Call, MainPage } from './call';

export interface Feedback {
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
  '/UserHandler/CreateFeedback': Call<{ Feedback: Pick<Feedback, 'Content' | 'Phone'> }>;
  '/UserHandler/GetFeedbacks': Call<MainPage, { Feedbacks?: Feedback[] }>;
  '/UserHandler/GetFeedbackByID': Call<{ ID: number }, Feedback>;
  '/UserHandler/GetReportType': Call<object, { List?: ReportType[] }>;
  /** `Extra` is JSON text. */
  '/UserHandler/UserReport': Call<{ ItemID: number; ReportTypeID: number; Extra: string }>;
  /** The form of business cooperation; `Extra` is JSON text. */
  '/Util/UtilHandler/CreateAdvertiser': Call<{ Name: string; Extra: string }>;
}
