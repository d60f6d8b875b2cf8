import type { User, World } from '../world';
import { historyEntry } from './resource';

/** The IDs of the programmes that the sample login has watched, latest first. */
const WATCHED = [7, 1, 501, 9, 16, 3];

export function fillHistory(world: World, user: User) {
  user.history = WATCHED.map((id, index) => {
    const resource = world.resources.find(({ ID }) => ID === id)!;
    const video = resource.Videos[index % 3] ?? resource.Videos[0]!;
    return historyEntry(resource, video, Math.round((video.Duration * (index + 2)) / 10));
  });
}
