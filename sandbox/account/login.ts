import { createHmac } from 'node:crypto';
import { refuse, type Visit } from '../service';
import type { User, World } from '../world';

/** Signs a token. Checking it needs no stored data, so it stays valid when the sandbox restarts. */
export const seal = (text: string) =>
  `${text}.${createHmac('sha256', 'sandbox').update(text).digest('hex').slice(0, 24)}`;

export const isSealed = (token: string) => token === seal(token.slice(0, token.lastIndexOf('.')));

export function signIn(user: User) {
  user.session = `${Date.now()}${Math.random().toString(36).slice(2, 8)}`;
  return seal(`main.${user.info.ID}.${user.session}`);
}

export const shopTokenOf = (user: User) => seal(`shop.${user.info.ID}`);

/** The user whom a main service token belongs to. Refuses the request if they have signed in elsewhere since. */
export function ownerOfToken(token: string, world: World) {
  const [kind, id, session] = token.split('.');
  const user = world.users.find(({ info, isClosed }) => !isClosed && String(info.ID) === id);
  if (kind !== 'main' || !user || !isSealed(token)) return undefined;
  // A restarted sandbox has forgotten the session, and takes it from the token.
  user.session ??= session;
  if (user.session !== session) refuse(20202, '您的帳號在另一地點登錄');
  return user;
}

export function ownerOf(headers: Visit['headers'], service: 'main' | 'shop', world: World) {
  if (service === 'main') return headers.token ? ownerOfToken(headers.token, world) : undefined;
  return world.users.find((user) => headers.authorization === `Bearer ${shopTokenOf(user)}`);
}
