import type { Call } from './call';

/** Every call of the shop service, keyed by method and path. */
export interface ShopCalls {
  'POST /c/tt/token2token': Call<{ token: string }, { token: string }>;
}
