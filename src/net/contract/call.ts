/** One row of a service contract: what a path takes and what its answer carries. */
export interface Call<Body = undefined, Answer = object, Query = undefined> {
  body: Body;
  query: Query;
  answer: Answer;
}

/** A call whose fields go into the address. */
export type QueryCall<Query = undefined, Answer = object> = Call<undefined, Answer, Query>;

/** The JSON body of every answer; payload fields stand beside it. */
export interface ApiEnvelope {
  Code?: number;
  Msg?: string | { detail?: string };
  message?: string;
}

type NullableNames<Answer> = {
  [Name in keyof Answer]-?: Answer[Name] extends object ? Name : never;
}[keyof Answer];

/** A row as the services send it: these records of it may be absent. */
export type Lacking<Row, Name extends keyof Row> = Omit<Row, Name> & Partial<Pick<Row, Name>>;

/** An answer as it arrives: a list or record in it may be absent. */
export type Received<Answer> = Answer extends readonly unknown[]
  ? Answer
  : [NullableNames<Answer>] extends [never]
    ? Answer
    : Lacking<Answer, NullableNames<Answer>>;

/** A page of a main-service list, counted from 1. */
export interface MainPage {
  Offset: number;
  Limit: number;
}

/** What a paged main-service answer tells about the whole list. */
export interface MainCounts {
  CurPage: number;
  TotalCount: number;
  TotalPage: number;
}

/** A page of a shop-service list. */
export interface ShopPage {
  pageNo: number;
  pageSize: number;
}

/** A call that the services offer and no screen makes yet. Whoever needs it describes its fields. */
export type UnusedCall = Call<object | undefined, Record<string, unknown>, object | undefined>;
