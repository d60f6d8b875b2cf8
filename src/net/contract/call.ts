/** Types of a service call: the request's body, the answer and the query. A body of the type `object` is sent as `{}`. */
export interface Call<Body = undefined, Answer = object, Query = undefined> {
  body: Body;
  query: Query;
  answer: Answer;
}

/** A call whose fields are sent in the query of the address. */
export type QueryCall<Query = undefined, Answer = object> = Call<undefined, Answer, Query>;

/** Fields of every answer's JSON body, beside the call's own. The shop service sends `message` in place of `Msg`. */
export interface ApiEnvelope {
  Code?: number;
  Msg?: string | { detail?: string };
  message?: string;
}

type RecordNames<Answer> = {
  [Name in keyof Answer]-?: Answer[Name] extends object ? Name : never;
}[keyof Answer];

/** A row in which the named fields may be missing. */
export type Lacking<Row, Name extends keyof Row> = Omit<Row, Name> & Partial<Pick<Row, Name>>;

/** An answer as received: its lists and records may be missing. `shopList` makes sure that a plain list is there. */
export type Received<Answer> = Answer extends readonly unknown[] ? Answer : Lacking<Answer, RecordNames<Answer>>;

/** Paging of the main service; `Offset` is the number of the page, counted from 1. */
export interface MainPage {
  Offset: number;
  Limit: number;
}

/** Totals in a paged answer of the main service. */
export interface MainCounts {
  CurPage?: number;
  TotalCount?: number;
  TotalPage?: number;
}

/** Paging of the shop service. */
export interface ShopPage {
  pageNo: number;
  pageSize: number;
}

/** A call that the services offer but the app does not use yet. Its types have to be described before the first use. */
export type UnusedCall = Call<object | undefined, Record<string, unknown>, object | undefined>;
