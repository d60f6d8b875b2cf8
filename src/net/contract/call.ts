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

type ListNames<Answer> = {
  [Name in keyof Answer]-?: Answer[Name] extends readonly unknown[] ? Name : never;
}[keyof Answer];

/** An answer as it arrives: a list in it may be absent. */
export type Received<Answer> = Answer extends readonly unknown[]
  ? Answer
  : [ListNames<Answer>] extends [never]
    ? Answer
    : Omit<Answer, ListNames<Answer>> & Partial<Pick<Answer, ListNames<Answer>>>;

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
