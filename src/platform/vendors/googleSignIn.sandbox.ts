import { openStandIn } from './standIn';

let webClientId = '';

export const googleSignIn = {
  configure(settings: { webClientId: string }) {
    webClientId = settings.webClientId;
  },
  hasPlayServices: async () => true,
  /** Resolves with the account that the user has chosen; undefined when the user cancels. */
  signIn: () => openStandIn('google/sign-in', { webClientId }),
};
