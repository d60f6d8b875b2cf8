import type { User, World } from '../world';
import { KIND } from './categories';

/** Fills a user's favourites and likes. */
export function fillFavourites(world: World, user: User) {
  // The favourites page opens articles and videos only.
  const items = world.items.filter(({ CategoryKind }) => CategoryKind !== KIND.headline);
  user.favourites = [
    ...items.slice(0, 12).map(({ ID }) => `item:${ID}`),
    ...[1, 2, 7, 9, 17, 501, 502].map((id) => `resource:${id}`),
  ];
  items.slice(2, 8).forEach(({ ID }) => user.likes.add(`item:${ID}`));
}
