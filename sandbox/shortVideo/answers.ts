import { showItem } from '../content/answers';
import { KIND } from '../content/categories';
import { resourceOf, showResource } from '../hall/answers';
import type { StoredResource } from '../hall/resource';
import { showRoom } from '../live/activityAnswers';
import { main, page } from '../service';
import type { User, World } from '../world';
import { SHORT_PLAYS } from './plays';

const playsOf = (world: World) => world.resources.filter(({ Classify }) => Classify.ID === SHORT_PLAYS);

/** A short drama with its episodes. */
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

/** The number of videos between two short dramas, and between two live rooms. */
const PLAY_GAP = 4;
const ROOM_GAP = 10;

main('/Recommend/GetBlendedVideo', ({ body, world, visitor }) => {
  const isLandscape = body.VideoView === 1;
  const [newest, ...others] = world.items.filter(
    ({ CategoryKind, Status, VideoView }) =>
      CategoryKind === KIND.shortVideo && Status === 2 && (!isLandscape || VideoView === 1),
  );
  // The newest video comes last, as the other feeds begin with it.
  const videos = newest ? [...others, newest] : [];
  const plays = isLandscape ? [] : playsOf(world);
  const rooms = isLandscape ? [] : world.liveRooms.filter(({ Status }) => Status === 2);
  const mixed = videos.flatMap((video, index) => {
    const count = index + 1;
    const play = count % PLAY_GAP === 0 && plays[count / PLAY_GAP - 1];
    const room = count % ROOM_GAP === 0 && rooms[count / ROOM_GAP - 1];
    return [
      { Item: showItem(video, world, visitor) },
      ...(play ? [{ Resource: showPlay(play, world, visitor) }] : []),
      ...(room ? [{ ZmbLive: showRoom(world, room, visitor) }] : []),
    ];
  });
  const { items, counts } = page(mixed, body);
  return { Data: items, ...counts };
});
