import { device, getUniqueId } from '#/platform/device';

/** What the clients know of the person signed in. The store hands it in, so that the clients never import it. */
export interface Session {
  getToken(): string | undefined;
  /** Ends the login on this phone after the service has ended it. */
  forceLogout(): void;
}

export let session: Session = { getToken: () => undefined, forceLogout: () => {} };

export function connectClient(next: Session) {
  session = next;
}

/** The login of the shop service, held in memory only. The live rooms' sockets send it too. */
export const shopAuth: { token?: string } = {};

/** The headers that both services expect on every request. */
export async function mainHeaders(): Promise<Record<string, string>> {
  const token = session.getToken();
  return {
    ...(token && { token }),
    'user-device': 'app',
    'app-version': device.appVersion,
    'device-type': `${device.osName} ${device.osVersion}`,
    'device-id': await getUniqueId(),
    'device-model': device.model,
  };
}
