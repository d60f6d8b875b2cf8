import axios from 'axios';
import type * as real from './googleSignIn';

// An Android phone with two Google accounts. It asks which one to use, and reuses that until the app signs out.
const mockPhone = { accounts: ['ann', 'bob'], current: undefined as string | undefined, dialogs: 0 };
jest.mock('@react-native-google-signin/google-signin', () => ({
  isSuccessResponse: ({ type }: { type: string }) => type === 'success',
  GoogleSignin: {
    async hasPlayServices({ showPlayServicesUpdateDialog = true } = {}) {
      if (showPlayServicesUpdateDialog) mockPhone.dialogs += 1;
      throw new Error('Play services not available');
    },
    signOut: async () => void (mockPhone.current = undefined),
    async signIn() {
      mockPhone.current ??= mockPhone.accounts.shift();
      return { type: 'success', data: { idToken: mockPhone.current, user: { name: mockPhone.current } } };
    },
  },
}));

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { googleSignIn } = jest.requireActual<typeof real>('./googleSignIn.ts');

test("each sign-in lets another account be chosen, and brings that account's id and token from Firebase", async () => {
  jest.spyOn(axios, 'post').mockImplementation(async (_, body) => {
    const name = new URLSearchParams((body as { postBody: string }).postBody).get('id_token');
    return { data: { localId: `id of ${name}`, idToken: `token of ${name}` } };
  });
  expect(await googleSignIn.signIn()).toMatchObject({ uid: 'id of ann', identityToken: 'token of ann' });
  expect(await googleSignIn.signIn()).toMatchObject({ uid: 'id of bob', identityToken: 'token of bob' });
});

test('users whose phone has no Google services are not asked to install them', async () => {
  await expect(googleSignIn.hasPlayServices()).rejects.toThrow();
  expect(mockPhone.dialogs).toBe(0);
});
