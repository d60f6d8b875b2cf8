import type { AppleAccount } from './appleSignIn';
import { openStandIn } from './standIn';

export async function signInWithApple(): Promise<AppleAccount> {
  const account = await openStandIn('apple/sign-in', { scopes: ['email', 'fullName'] });
  if (!account) throw new Error('cancelled');
  return { ...account, isAuthorized: true };
}
