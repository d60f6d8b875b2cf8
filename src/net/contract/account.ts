import type { Call } from './call';

export interface AccountCalls {
  '/UserHandler/SignIn': Call<{ UserName: string; Password: string }, { Token: string }>;
}
