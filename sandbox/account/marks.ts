import type { User } from '../world';

/** Puts a key into a set or takes it out; answers by how much the set grew. */
export function toggle(set: Set<string>, key: string, isIn: boolean) {
  if (set.has(key) === isIn) return 0;
  if (isIn) set.add(key);
  else set.delete(key);
  return isIn ? 1 : -1;
}

/** The newest favourite comes first. */
export function setFavourite(user: User, key: string, isIn: boolean) {
  user.favourites = user.favourites.filter((one) => one !== key);
  if (isIn) user.favourites.unshift(key);
}

export const favouriteIDs = (user: User, kind: 'item' | 'resource') =>
  user.favourites.filter((key) => key.startsWith(`${kind}:`)).map((key) => Number(key.split(':')[1]));
