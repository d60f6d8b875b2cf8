import { openStandIn } from './standIn';

let webClientId = '';

export const googleSignIn = {
  configure(settings: { webClientId: string }) {
    webClientId = settings.webClientId;
  },
  /** Whether the device has Google Play services. */
  hasPlayServices: async () => true,
  /** The account that the person has just chosen; nothing when they gave up. */
  signIn: () => openStandIn('google/sign-in', { webClientId }),
};
