import { showItem } from '../content/answers';
import { KIND } from '../content/categories';
import { resourceOf, showResource } from '../hall/answers';
import type { StoredResource } from '../hall/resource';
import { showRoom } from '../live/activityAnswers';
import { STATUS } from '../live/samples';
import { listed, main, page } from '../service';
import type { User, World } from '../world';
import { SHORT_PLAY_SECTION } from './plays';

const playsOf = (world: World) => world.resources.filter(({ Classify }) => Classify.ID === SHORT_PLAY_SECTION);

/** A short play with its episodes. */
const showPlay = (play: StoredResource, world: World, visitor?: User) => showResource(play, world, visitor, true);

main('/Screen/ScreenHandler/GetShortPlay', ({ body, world, visitor }) => {
  const { items, counts } = page(playsOf(world), body);
  return { Resources: items.map((play) => showPlay(play, world, visitor)), ...counts };
});

main('/Screen/ScreenHandler/GetShortPlayVideos', ({ body, world, visitor }) => ({
  Resource: showPlay(resourceOf(world, body.ResourceID), world, visitor),
}));

main('/Screen/ScreenHandler/GetVideoPlayURLByResourceID', ({ body, world, visitor }) => {
  const { Videos = [] } = showPlay(resourceOf(world, body.ResourceID), world, visitor);
  return {
    Data: Videos.map(({ ID, Hls480p, Hls720p, Hls1080p, JobIndex, JobStatus, URL }) => ({
      ID,
      Hls480p,
      Hls720p,
      Hls1080p,
      JobIndex,
      JobStatus,
      URL,
    })),
  };
});

const VIDEOS_BETWEEN_PLAYS = 4;
const VIDEOS_BETWEEN_ROOMS = 10;

main('/Recommend/GetBlendedVideo', ({ body, world, visitor }) => {
  const isLandscape = body.VideoView === 1;
  const found = world.items.filter(
    ({ CategoryKind, Status, VideoView }) =>
      CategoryKind === KIND.shortVideo && Status === 2 && (!isLandscape || VideoView === 1),
  );
  // The newest video comes last, as the other feeds begin with it.
  const videos = [...found.slice(1), ...found.slice(0, 1)];
  const plays = isLandscape ? [] : playsOf(world);
  const rooms = isLandscape ? [] : world.liveRooms.filter(({ Status }) => Status === STATUS.living);
  const mixed = videos.flatMap((video, index) => {
    const count = index + 1;
    const play = count % VIDEOS_BETWEEN_PLAYS === 0 && plays.shift();
    const room = count % VIDEOS_BETWEEN_ROOMS === 0 && rooms.shift();
    return [
      { Item: showItem(video, world, visitor) },
      ...(play ? [{ Resource: showPlay(play, world, visitor) }] : []),
      ...(room ? [{ ZmbLive: showRoom(world, room, visitor) }] : []),
    ];
  });
  return listed(mixed, body);
});
