import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import type { AppleAccount } from './standIns';

/** Rejects when the user cancels. */
export async function signInWithApple(): Promise<AppleAccount> {
  const { user, identityToken } = await signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });
  const state = await getCredentialStateAsync(user);
  const isAuthorized = state === AppleAuthenticationCredentialState.AUTHORIZED;
  return { user, identityToken: identityToken ?? '', isAuthorized };
}
