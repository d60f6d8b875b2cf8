/** One row of a service contract: what a path takes and what its answer carries. */
export interface Call<Body = undefined, Answer = object> {
  body: Body;
  answer: Answer;
}

/** The JSON body of every answer; payload fields stand beside it. */
export interface ApiEnvelope {
  Code?: number;
  Msg?: string | { detail?: string };
  message?: string;
}

/** A page of a main-service list, counted from 1. */
export interface MainPage {
  Offset: number;
  Limit: number;
}

/** A page of a shop-service list. */
export interface ShopPage {
  pageNo: number;
  pageSize: number;
}
