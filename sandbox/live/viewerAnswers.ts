import { fansOf, follow, publicUser, userOf } from '../account/users';
import { mentions } from '../search';
import { acknowledge, shop, shopPage } from '../service';
import { countTask } from '../tasks/count';
import type { World } from '../world';
import { liveOf, pageOfLives, showLive } from './lives';
import { STATUS } from './samples';

const HOT = '2';

const shownLives = (world: World) => world.lives.filter(({ status }) => ![STATUS.ready, STATUS.ended].includes(status));

const FILTERS = ['kind', 'categoryId', 'status', 'userId'] as const;

shop('GET /c/livePlayer', (visit) => {
  const { query, world } = visit;
  const found = shownLives(world)
    .filter((live) => FILTERS.every((name) => !query[name] || live[name] === Number(query[name])))
    .filter(({ theme, userId }) => {
      const { NickName, Detail } = userOf(world, userId).info;
      return mentions(query.theme, theme, NickName, Detail);
    });
  if (query.focus === HOT) found.sort((one, other) => other.popularValue - one.popularValue);
  return pageOfLives(found, visit);
});

shop('GET /c/livePlayer/info/:id', ({ params, visitor, world }) => showLive(world, liveOf(world, params.id), visitor));

shop('GET /c/livePlayer/follow/live', (visit) => {
  const found = shownLives(visit.world).filter(({ userId }) => visit.visitor?.following.includes(userId));
  return pageOfLives(found, visit);
});

shop('GET /c/livePlayer/fans', ({ query, visitor, world }) => {
  const fans = fansOf(world, Number(query.followId));
  return { data: shopPage(fans, query).map((fan) => publicUser(fan, visitor)), count: fans.length };
});

shop('PUT /c/liveFollow', ({ body, user, world }) => {
  if (follow(user, userOf(world, body.followId))) countTask(world, user, 'Attention');
  return {};
});

shop('GET /c/liveAnchor/:id', ({ params, world }) => {
  const { ID, NickName, Portrait, Fans } = userOf(world, Number(params.id)).info;
  const isPlaying = world.lives.some(({ userId, status }) => userId === ID && status === STATUS.living);
  return { name: NickName, avatarUrl: Portrait, fanCount: Fans, isPlaying: Number(isPlaying) };
});

shop('GET /c/liveCategories', ({ query, world }) => world.liveCategories[query.kind === '1' ? 1 : 2]);

acknowledge('GET /c/livePlayer/follow');
