import type { User } from '../world';

/** Adds a key to a set or removes it. Returns the change in the set's size. */
export function toggle(set: Set<string>, key: string, isIn: boolean) {
  if (set.has(key) === isIn) return 0;
  if (isIn) set.add(key);
  else set.delete(key);
  return isIn ? 1 : -1;
}

/** Adds or removes a favourite; new ones go to the front. */
export function setFavourite(user: User, key: string, isIn: boolean) {
  user.favourites = user.favourites.filter((one) => one !== key);
  if (isIn) user.favourites.unshift(key);
}

export const favouriteIDs = (user: User, kind: 'item' | 'resource') =>
  user.favourites.filter((key) => key.startsWith(`${kind}:`)).map((key) => Number(key.split(':')[1]));
