import { GoogleSignin, isSuccessResponse } from '@react-native-google-signin/google-signin';
import axios from 'axios';
import { buildConfig } from '#/config/buildConfig';

export interface GoogleAccount {
  uid: string;
  displayName: string | null;
  email: string | null;
  photoURL: string | null;
  /** A JWT, in which Firebase confirms the `uid` as `sub`. */
  identityToken: string;
}

const SIGN_IN = 'https://identitytoolkit.googleapis.com/v1/accounts:signInWithIdp';

/** The services know people by the id that Firebase gives their Google account. */
async function signInToFirebase(idToken: string) {
  const { data } = await axios.post<{ localId: string; idToken: string }>(
    SIGN_IN,
    {
      postBody: new URLSearchParams({ id_token: idToken, providerId: 'google.com' }).toString(),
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
  /** Whether the device has Google Play services. */
  hasPlayServices: () => GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }),
  /** The account that the person has just chosen; nothing when they gave up. */
  async signIn(): Promise<GoogleAccount | undefined> {
    // Android would take the account of the last time, unasked.
    await GoogleSignin.signOut();
    const response = await GoogleSignin.signIn();
    if (!isSuccessResponse(response)) return undefined;
    const { idToken, user } = response.data;
    if (!idToken) throw new Error('Google gave no token');
    const account = await signInToFirebase(idToken);
    return { ...account, displayName: user.name, email: user.email, photoURL: user.photo };
  },
};
