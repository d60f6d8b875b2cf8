import { device, getUniqueId } from '#/platform/device/device';
import { notices } from '#/utils/notices';

/** What the clients need from the store. It passes this in at start, since they must not import it. */
interface Session {
  getToken(): string | undefined;
  /** Signs the user out on this phone after the service has ended the login. */
  forceLogout(): void;
  /** Resolves when the user is also signed in at the shop service. */
  loginAtShop(): Promise<unknown>;
}

export const session: Session = { getToken: () => undefined, forceLogout: () => {}, loginAtShop: async () => {} };

export const connectClient = (next: Partial<Session>) => Object.assign(session, next);

/** The login of the shop service, kept in memory only. The sockets of live rooms send it, too. */
export const shopAuth: {
  token?: string;
  /** When an expired token was last dropped, in epoch ms. */
  droppedAt?: number;
} = {};

/** Thrown when the user signed out while a request was pending, so that its answer is dropped. */
export class LoginEndedError extends Error {
  override name = 'LoginEndedError';
}

/** Remembers the login with which a request is sent, to compare it when the answer arrives. */
export function currentLogin() {
  const token = session.getToken();
  const isCurrent = () => session.getToken() === token;
  return {
    isCurrent,
    /** Headers that both services expect on every request. */
    headers: async (): Promise<Record<string, string>> => ({
      ...(token && { token }),
      'user-device': 'app',
      'app-version': device.appVersion,
      'device-type': `${device.osName} ${device.osVersion}`,
      'device-id': await getUniqueId(),
      // Android rejects headers with characters outside of ASCII.
      'device-model': device.model.replace(/[^ -~]/g, ''),
    }),
    /** Throws when the user has signed out or changed since. Requests sent before a sign-in stay valid after it. */
    expectCurrent() {
      if (token && !isCurrent()) throw new LoginEndedError('The login that asked has ended');
    },
    /** Ends the remembered login, but never a later one. */
    end(reason?: string) {
      if (!isCurrent()) return;
      if (token) session.forceLogout();
      // The reason is shown after a delay, or the caller's own error message would cover it.
      if (reason) setTimeout(() => notices.showError(reason));
    },
  };
}

export type Login = ReturnType<typeof currentLogin>;
