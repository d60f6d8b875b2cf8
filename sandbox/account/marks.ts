import type { User } from '../world';

/** Adds or removes a like. Returns the change in the record's number of likes. */
export function setLike({ likes }: User, key: string, isLiked: boolean) {
  if (likes.has(key) === isLiked) return 0;
  if (isLiked) likes.add(key);
  else likes.delete(key);
  return isLiked ? 1 : -1;
}

/** Adds or removes a favourite; new ones go to the front. */
export function setFavourite(user: User, key: string, isFavourite: boolean) {
  user.favourites = user.favourites.filter((one) => one !== key);
  if (isFavourite) user.favourites.unshift(key);
}

export const favouriteIDs = (user: User, kind: 'item' | 'resource') =>
  user.favourites.filter((key) => key.startsWith(`${kind}:`)).map((key) => Number(key.split(':')[1]));
