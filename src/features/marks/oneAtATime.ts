import { currentLogin, type Login } from '#/net/session';

const underWay = new Map<string, Login>();

/** Ignores a call while one for the same record is pending, unless that one belongs to an earlier login. */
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
