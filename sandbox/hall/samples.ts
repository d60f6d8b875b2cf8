import type { User, World } from '../world';

/** Fills a user's viewing history, newest first. */
export function fillHistory(world: World, user: User) {
  user.history = [7, 1, 501, 9, 16, 3].flatMap((id, index) => {
    const resource = world.resources.find(({ ID }) => ID === id);
    const video = resource?.Videos[index % 3] ?? resource?.Videos[0];
    if (!resource || !video) return [];
    return {
      ID: id,
      PlayTime: Math.round((video.Duration * (index + 2)) / 10),
      Video: { ID: video.ID, SerialNO: video.SerialNO, Duration: video.Duration, ResourceID: id },
      Resource: { Name: resource.Name, Preview: resource.Preview, ClassifyID: resource.Classify.ID },
    };
  });
}
