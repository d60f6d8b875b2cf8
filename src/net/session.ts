import { device, getUniqueId } from '#/platform/device/device';
import { notices } from '#/utils/notices';

/** What the clients know of the person signed in. The store hands it in, so that the clients never import it. */
interface Session {
  getToken(): string | undefined;
  /** Ends the login on this phone after the service has ended it. */
  forceLogout(): void;
  /** Completes when the login holds at the shop service, too. */
  loginAtShop(): Promise<unknown>;
}

export const session: Session = { getToken: () => undefined, forceLogout: () => {}, loginAtShop: async () => {} };

export function connectClient(next: Partial<Session>) {
  Object.assign(session, next);
}

/** The login of the shop service, held in memory only. The live rooms' sockets send it too. */
export const shopAuth: { token?: string } = {};

/** The login that made a request is over, so its answer is nobody's. */
export class LoginEndedError extends Error {}

/** This very answer has ended it: for screens that then offer the sign-in. */
export class SignedInElsewhereError extends LoginEndedError {}

/** The login under which one request is made. */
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
      'device-model': device.model,
    }),
    /** Rejects an answer whose user has left. What a visitor asked for is anybody's. */
    expectCurrent() {
      if (token && !isCurrent()) throw new LoginEndedError('The login that asked has ended');
    },
    /** Ends this login, never a later one. */
    end(reason?: string) {
      if (!isCurrent()) return;
      if (token) session.forceLogout();
      // After the caller's own reaction, which would replace or hide it.
      if (reason) setTimeout(() => notices.showError(reason));
    },
  };
}

export type Login = ReturnType<typeof currentLogin>;
