import { GoogleSignin, isSuccessResponse } from '@react-native-google-signin/google-signin';
import axios from 'axios';
import { buildConfig } from '#/config/buildConfig';

export interface GoogleAccount {
  uid: string;
  displayName: string | null;
  email: string | null;
  photoURL: string | null;
  /** A JWT signed by Firebase, whose `sub` is the `uid`. */
  identityToken: string;
}

const SIGN_IN = 'https://identitytoolkit.googleapis.com/v1/accounts:signInWithIdp';

/** The services identify users by the id that Firebase assigns to their Google account. */
async function signInToFirebase(idToken: string) {
  const { data } = await axios.post<{ localId: string; idToken: string }>(
    SIGN_IN,
    {
      postBody: new URLSearchParams({ id_token: idToken, providerId: 'google.com' }).toString(),
      // The request needs an address, but nobody is redirected to it.
      requestUri: 'http://localhost',
      returnSecureToken: true,
    },
    { params: { key: buildConfig.FIREBASE_API_KEY }, timeout: 15_000 },
  );
  return { uid: data.localId, identityToken: data.idToken };
}

export const googleSignIn = {
  configure: ({ webClientId }: { webClientId: string }) =>
    GoogleSignin.configure({ webClientId, iosClientId: buildConfig.GOOGLE_IOS_CLIENT_ID }),
  hasPlayServices: () => GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }),
  /** Resolves with the account that the user has chosen; undefined when the user cancels. */
  async signIn(): Promise<GoogleAccount | undefined> {
    // Signs out first, since Android would otherwise reuse the last account without asking.
    await GoogleSignin.signOut();
    const response = await GoogleSignin.signIn();
    if (!isSuccessResponse(response)) return undefined;
    const { idToken, user } = response.data;
    if (!idToken) throw new Error('Google gave no token');
    const account = await signInToFirebase(idToken);
    return { ...account, displayName: user.name, email: user.email, photoURL: user.photo };
  },
};
