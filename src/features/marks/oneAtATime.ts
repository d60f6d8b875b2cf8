import { currentLogin, type Login } from '#/net/session';

const underWay = new Map<string, Login>();

/** Does nothing while the last call for the same record is under way, unless that belongs to an ended login. */
export async function oneAtATime(key: string, act: (login: Login) => Promise<void>) {
  if (underWay.get(key)?.isCurrent()) return;
  const login = currentLogin();
  underWay.set(key, login);
  try {
    await act(login);
  } finally {
    if (underWay.get(key) === login) underWay.delete(key);
  }
}
