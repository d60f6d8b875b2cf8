import { device, getUniqueId } from '#/platform/device/device';
import { notices } from '#/utils/notices';

/** What the clients need of the store, which passes it in at start so that they do not import it. */
interface Session {
  getToken(): string | undefined;
  /** Ends the login on this phone after the service has ended it. */
  forceLogout(): void;
  /** Resolves when the user is signed in at the shop service, too. */
  loginAtShop(): Promise<unknown>;
}

export const session: Session = { getToken: () => undefined, forceLogout: () => {}, loginAtShop: async () => {} };

export function connectClient(next: Partial<Session>) {
  Object.assign(session, next);
}

/** The login of the shop service, held in memory only. The live rooms' sockets send it too. */
export const shopAuth: { token?: string } = {};

/** The user who sent the request has signed out since, so its answer is dropped. */
export class LoginEndedError extends Error {}

/** The login at the time of a request, to compare with the one at the time of its answer. */
export function currentLogin() {
  const token = session.getToken();
  const isCurrent = () => session.getToken() === token;
  return {
    isCurrent,
    /** The headers that both services expect on every request. */
    headers: async (): Promise<Record<string, string>> => ({
      ...(token && { token }),
      'user-device': 'app',
      'app-version': device.appVersion,
      'device-type': `${device.osName} ${device.osVersion}`,
      'device-id': await getUniqueId(),
      // Android refuses a request whose headers hold other letters.
      'device-model': device.model.replace(/[^ -~]/g, ''),
    }),
    /** Throws when the user has signed out or changed. Requests of visitors stay valid after a sign-in. */
    expectCurrent() {
      if (token && !isCurrent()) throw new LoginEndedError('The login that asked has ended');
    },
    /** Ends this login, never a later one. */
    end(reason?: string) {
      if (!isCurrent()) return;
      if (token) session.forceLogout();
      // Shown after the caller has handled the error, or its own message would cover this one.
      if (reason) setTimeout(() => notices.showError(reason));
    },
  };
}

export type Login = ReturnType<typeof currentLogin>;
