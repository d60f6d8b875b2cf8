import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';

export interface AppleAccount {
  user: string;
  /** A JWT with the claims `sub` and, if the user shares it, `email`. */
  identityToken: string;
  /** `false` when the user has revoked this app's access. */
  isAuthorized: boolean;
}

/** Rejects when the user cancels. */
export async function signInWithApple(): Promise<AppleAccount> {
  const { user, identityToken } = await signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });
  const state = await getCredentialStateAsync(user);
  const isAuthorized = state === AppleAuthenticationCredentialState.AUTHORIZED;
  return { user, identityToken: identityToken ?? '', isAuthorized };
}
