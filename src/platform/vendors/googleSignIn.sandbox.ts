import { openStandIn } from './standIn';

let webClientId = '';

export const googleSignIn = {
  configure(settings: { webClientId: string }) {
    webClientId = settings.webClientId;
  },
  hasPlayServices: async () => true,
  signIn: () => openStandIn('google/sign-in', { webClientId }),
};
